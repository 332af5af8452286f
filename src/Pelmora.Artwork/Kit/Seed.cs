namespace Pelmora.Artwork.Kit;

/// <summary>Numbers that follow from a name alone: the same on every machine and in every run.</summary>
internal static class Seed
{
    /// <summary>The name's FNV-1a hash, to start a row of choices with.</summary>
    public static uint Of(string name)
    {
        uint hash = 2166136261;
        foreach (char letter in name)
        {
            hash = (hash ^ letter) * 16777619;
        }

        return hash;
    }

    /// <summary>For a single choice: the lower bits are stirred as well.</summary>
    public static uint Stirred(string name)
    {
        uint hash = Of(name);
        return hash ^ (hash >> 15);
    }
}
