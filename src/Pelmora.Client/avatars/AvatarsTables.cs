namespace Pelmora.Client;

internal static class AvatarsTables
{
    public static void Fill()
    {
    }
}
