/*
 * Tells apart five patterns for a surface, with Plain as the default value.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

internal enum Weave
{
    Plain,
    Stripes,
    Dots,
    Checks,
    Quilted,
}
