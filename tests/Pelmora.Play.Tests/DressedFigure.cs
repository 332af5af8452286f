using System.Numerics;
using Pelmora.Artwork;
using Pelmora.Artwork.People;
using Pelmora.Artwork.People.Clothes;
using Pelmora.Artwork.People.Pets;
using Pelmora.Client;
using Pelmora.Engine;
using SkiaSharp;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>A dressed person or pet in any pose, put together by the game's own plan.</summary>
internal sealed class DressedFigure
{
    /// <summary>What is seen only at times: closed eyes, fever, hair under a hat, what floats above the hand.</summary>
    private static readonly string[] rare =
        ["Lids", "Fever", "HeadPressed", "HeadEnclosed", "HeadBackPressed", "HeadBehindHat", "Afloat"];

    private readonly SkeletonPlayer skeleton;
    private readonly List<(BodyPlan.Container Container, SKImage Picture, SKPointI Corner)> pieces = [];

    /// <param name="look">Category to item.</param>
    public DressedFigure(BodyPlan plan, IReadOnlyDictionary<string, string> look)
    {
        skeleton = new SkeletonPlayer(plan.Skeleton.Value);
        Dictionary<string, Item> worn = look.ToDictionary(
            piece => piece.Key, piece => (plan == BodyPlan.Pet ? PetRacks.Make(piece.Key, piece.Value) : Racks.Make(piece.Key, piece.Value)).Item);
        using var bitmap = new SKBitmap(Pen.CanvasWidth, Pen.CanvasHeight);
        using var canvas = new SKCanvas(bitmap);
        foreach (BodyPlan.Container container in plan.Containers.Where(container => !rare.Contains(container.Name)))
        {
            canvas.Clear();
            foreach (string category in container.Categories)
            {
                worn.GetValueOrDefault(category)?.Parts.GetValueOrDefault(container.Name)?.Invoke(canvas);
            }

            SKRectI used = SpriteSheet.Used(bitmap);
            if (!used.IsEmpty)
            {
                using SKImage whole = SKImage.FromBitmap(bitmap);
                pieces.Add((container, whole.Subset(used), used.Location));
            }
        }
    }

    public IEnumerable<string> Movements => skeleton.Data.Animations.Keys;

    /// <summary>Draws a moment of a movement, from 0 to 1, with the skeleton's origin at the canvas's own; a unit is a pixel.</summary>
    public void Draw(SKCanvas canvas, string movement, float moment)
    {
        Assert.True(skeleton.Play(movement, loop: false));
        skeleton.Advance(skeleton.Current!.Length * moment);
        foreach (var (container, picture, corner) in pieces)
        {
            Matrix3x2 place = container.Place
                * (container.Bone is { } bone ? skeleton.World(skeleton.Data.FindBone(bone)) : Matrix3x2.Identity);
            canvas.Save();
            canvas.Concat(new SKMatrix(place.M11, -place.M21, place.M31 * 100, -place.M12, place.M22, place.M32 * -100, 0, 0, 1));
            canvas.DrawImage(picture, corner.X, corner.Y - Pen.CanvasHeight, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.Restore();
        }
    }
}
