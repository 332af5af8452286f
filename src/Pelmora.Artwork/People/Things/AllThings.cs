using System.Collections.Concurrent;
using System.Text;
using System.Text.RegularExpressions;

namespace Pelmora.Artwork.People.Things;

/// <summary>
/// Items that come in parts: their names end in "_Dragon", and a file of instructions lists the parts. Eight of them move with their
/// owner; all others are ordinary clothes under another name.
/// </summary>
internal static partial class AllThings
{
    private const string Ending = "_Dragon";

    /// <summary>Item to its container, whether it loops, whether it waits for the avatar's sign, and how it is built.</summary>
    private static readonly Dictionary<string, (string Container, bool Loops, bool Waits, Func<Thing> Build)> all = new()
    {
        ["GenM_GenF_AnimRootBack1"] = ("RootBack", false, false, Motorbikes.Scooter),
        ["GenM_GenF_AnimRootBack2"] = ("RootBack", false, false, Motorbikes.Chopper),
        ["GenM_GenF_AnimInHand1"] = ("WristBack", false, true, Party.Cracker),
        ["GenM_GenF_AnimInHandBack3"] = ("WristFront", false, false, () => Party.Torch(false)),
        ["GenM_GenF_AnimInHandBack4"] = ("WristFront", false, false, () => Party.Torch(true)),
        ["GenM_GenF_AnimInHand2"] = ("WristFront", false, true, Party.TeaCup),
        ["GenM_GenF_AnimBodyBack1"] = ("BodyBack", true, false, () => Bulls.Build(0x5A4A50, 1.35f)),
        ["GenM_GenF_AnimBodyBack2"] = ("BodyBack", true, false, () => Bulls.Build(0xEFE6DC, 1)),
    };

    /// <summary>The three files of a thing come from one drawing.</summary>
    private static readonly ConcurrentDictionary<string, Lazy<(byte[] Png, string Atlas, string Skeleton)>> made = new();

    /// <summary>The file of that name, or null when it belongs to ordinary clothes.</summary>
    public static byte[]? Draw(string file)
    {
        if (file.EndsWith(Ending + "_Instr.json", StringComparison.Ordinal))
        {
            string item = file[..^(Ending + "_Instr.json").Length];
            return Encoding.UTF8.GetBytes(all.TryGetValue(item, out var thing)
                ? $"{{\"{item}_{thing.Container}\": {{\"Type\": \"Bones\", \"Part\": \"{thing.Container}\", "
                    + $"\"Loop\": \"{thing.Loops}\", \"AutoStart\": \"{!thing.Waits}\"}}}}"
                : $"{{\"{item}\": {{\"Type\": \"Atlas\"}}}}");
        }

        string name = Path.GetFileNameWithoutExtension(file);
        if (!all.TryGetValue(Container().Replace(name, ""), out var known)
            || !name.EndsWith("_" + known.Container, StringComparison.Ordinal))
        {
            return null;
        }

        (byte[] png, string atlas, string skeleton) = made.GetOrAdd(name, _ => new(() => known.Build().Make(name))).Value;
        return Path.GetExtension(file) switch
        {
            ".crn" => png,
            ".atlas" => Encoding.UTF8.GetBytes(atlas),
            ".json" => Encoding.UTF8.GetBytes(skeleton),
            _ => null,
        };
    }

    [GeneratedRegex("_[A-Za-z]+$")]
    private static partial Regex Container();
}
