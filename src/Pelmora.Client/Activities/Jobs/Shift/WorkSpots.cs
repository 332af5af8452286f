using System.Text.RegularExpressions;

namespace Pelmora.Client;

/// <summary>Where the player stands to use something in a workplace, and whose place it is.</summary>
internal static partial class WorkSpots
{
    /// <summary>The cell beside a thing and the way to look there; null for a seat that is turned neither way.</summary>
    public static (GridPoint Cell, int Facing)? Beside(IsoParameters thing)
    {
        (int X, int Y, int Facing)? offset = (KindOf(thing.isoID), thing.orientation) switch
        {
            ("Sit1_#" or "Sit2_#", 1) => (7, 3, -1),
            ("Sit1_#" or "Sit2_#", -1) => (3, 7, 1),
            ("Stool#" or "Client#", 1 or -1) => (3, 3, -thing.orientation),
            ("Sit1_#" or "Sit2_#" or "Stool#" or "Client#", _) => null,
            ("Nameplate#" or "NameplateCook#" or "Table#", _) => (10, 10, 1),
            ("Stand#" or "Florist1-1" or "Florist2-1" or "Florist2-2" or "Florist3-1" or "Florist3-2" or "Florist4-1" or "Florist5-1", _)
                => (6, 8, 1),
            ("WoodenCase", _) => (1, 6, 1),
            ("Cymbals" or "KeysCraft" or "PlasticCase" or "Bow" or "Bun" or "Meat" or "Eggs", _) => (-4, 0, 1),
            ("NameplateMusician#", _) => (3, 0, 1),
            ("Computer" or "Computer#", _) => (3, 1, -1),
            ("CoffeeBuss", _) => (4, 0, -1),
            _ => (6, 3, -1),
        };
        return offset is var (x, y, facing) ? (new GridPoint(thing.isoPointX + x, thing.isoPointY + y), facing) : null;
    }

    /// <summary>The number of the client who is served at a thing; 0 for anything else.</summary>
    public static int ClientAt(string isoID) => Numbered().IsMatch(isoID) && KindOf(isoID) != "NameplateMusician#" ? isoID[^1] - '0' : 0;

    /// <summary>"Table#" for "Table3"; an id without a client's number stays as it is.</summary>
    private static string KindOf(string isoID) => Numbered().Replace(isoID, "$1#");

    [GeneratedRegex("^(Sit[12]_|Stool|Client|Nameplate|NameplateCook|NameplateMusician|Stand|Computer|Table)[1-5]$")]
    private static partial Regex Numbered();
}
