using System.Text;
using Pelmora.Artwork.Rooms;
using Pelmora.Client.Tests.Content;
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;

namespace Pelmora.Client.Tests;

/// <summary>Builds real locations. Their furniture is blank but has the artwork's footprints; nearly every other picture is missing.</summary>
public abstract class LocationTest : WindowTest
{
    private readonly ContentHost host = new();

    protected LocationTest()
    {
        byte[] picture = Files.Read("GUIElementsTexture")!;
        GameManager.domain = new Uri(host.Address).Authority;
        host.Makes = address => address switch
        {
            ["Furniture", "Floor", ..] => null,
            ["Furniture", var kind, var file] when !Lost.Contains(file[..^4]) =>
                file.EndsWith(".crn", StringComparison.Ordinal) ? PictureOf(file) : List(FurnitureList.Find(kind, file[..^4]), kind),
            ["Furniture", "Aquapark", _, var part] =>
                part.EndsWith(".crn", StringComparison.Ordinal) ? picture : List(FurnitureList.Find("Aquapark", part), part[..^4]),
            [.., "FurnitureShop.json"] => Encoding.UTF8.GetBytes(Shop),
            _ => null,
        };
        State["look"] = "{}";
        State["locationData"] = Json.Parse("""{"locationType":"location","id":{}}""");

        byte[] PictureOf(string file) => CutOff.Contains(file[..^4]) ? picture[..(picture.Length / 2)] : picture;
    }

    /// <summary>Furniture that the server doesn't have.</summary>
    protected HashSet<string> Lost { get; } = [];

    /// <summary>What the server's furniture shop sells.</summary>
    protected string Shop { get; set; } = "{}";

    /// <summary>Furniture of whose picture only a half comes.</summary>
    protected HashSet<string> CutOff { get; } = [];

    /// <summary>Files with which the server is in trouble, and what it answers.</summary>
    protected IDictionary<string, int> Failures => host.Failures;

    /// <summary>Files that are on their way for as long as they stand here.</summary>
    protected IDictionary<string, bool> Held => host.Held;

    /// <summary>The names of all files that were fetched.</summary>
    protected IEnumerable<string> Fetched => host.Asked;

    protected static IsoEngine Grid => GameManager.instance.isoEngine!;

    public override void Dispose()
    {
        host.Dispose();
        base.Dispose();
    }

    protected static void SetClock(string utc) =>
        GameManager.instance.m_time = (int)DateTimeOffset.Parse(utc + "Z", null).ToUnixTimeSeconds();

    protected static SceneScript Enter(string place)
    {
        GameManager.instance.mainObject = new SceneObject("EmptyGO");
        var script = (SceneScript)GameTables.SceneScripts.Add(GameManager.instance.mainObject, place)!;
        Until(() => script.isDone);
        return script;
    }

    protected static Player Stand(string id, int x, int y) => LocationDataManager.PutAvatar(Grid, id, id, x, y);

    protected static (int X, int Y) CellOf(string id) => (Grid.getIsoParameters(id)!.isoPointX, Grid.getIsoParameters(id)!.isoPointY);

    private static byte[] List(FurnitureItem item, string kind) => Encoding.UTF8.GetBytes($"""
        <TextureAtlas><SubTexture name="{kind}.png" x="0" y="0" width="40" height="60" frameX="0" frameY="0" frameHeight="60"
          isoWidth="{item.Width}" isoLength="{item.Length}"/></TextureAtlas>
        """);
}
