/*
 * Gives callers a static Fill that takes and returns nothing.
 */
namespace Pelmora.Client;

internal static class CoreTables
{
    public static void Fill()
    {
    }
}
