/*
 * Gathers the drawings, sounds and movements of the artwork as a stream of named entries, each
 * with a fingerprint, a file name and a way to get the bytes of that file. All hands out steps
 * that do nothing until they are called, so drawing is put off and the steps can be run one at a
 * time. A step leads to Parts, Whole, Pieces or Movements, depending on whether its source is a
 * panorama, a sheet of one thing, a sheet of many or a skeleton. Fingerprints are taken from the
 * decoded picture, while Content supplies the bytes only on request.
 */
using System.Text;
using System.Text.RegularExpressions;
using Pelmora.Artwork.Goods;
using Pelmora.Artwork.Interface;
using Pelmora.Artwork.Painting;
using Pelmora.Artwork.People;
using Pelmora.Artwork.People.Clothes;
using Pelmora.Artwork.People.Pets;
using Pelmora.Artwork.Places;
using Pelmora.Artwork.Rooms;
using Pelmora.Artwork.Sounds;
using Pelmora.LocalWorld;
using Pelmora.LocalWorld.Catalogues;
using SkiaSharp;

namespace Pelmora.Artwork.Tests;

/// <summary>Something to look at or listen to, and the file that shows it.</summary>
internal sealed partial record Look(string Name, Fingerprint Print, string File, Func<byte[]> Content)
{
    /// <summary>Every cut of every category of clothes, in one colour.</summary>
    public static IEnumerable<string> Cuts =>
    [
        .. from category in Racks.Categories
           from number in Enumerable.Range(1, Racks.Shapes(category))
           from gender in (string[])[Wardrobe.Women, Wardrobe.Men]
           select $"Clothes/{category}/{gender}_{category}{number}",
        .. from category in Racks.Categories from name in Racks.NamesOf(category) select $"Clothes/{category}/{name}",
        .. from category in PetRacks.Categories
           from number in Enumerable.Range(1, PetRacks.Shapes(category))
           select $"ClothesAnthroPets/{category}/{category}{number}",
        .. from category in PetRacks.Categories from name in PetRacks.NamesOf(category) select $"ClothesAnthroPets/{category}/{name}",
    ];

    /// <summary>All that the artwork draws and plays. Each step makes what comes from one drawing.</summary>
    public static IEnumerable<Func<IEnumerable<Look>>> All()
    {
        // Panoramas come first with a step each, and their separate pieces are left out of the
        // next loop.
        foreach ((string place, Panorama panorama) in PlaceBook.Panoramas)
        {
            yield return () => Parts(place, panorama);
        }

        // The lists in Wholes overlap, as furniture and clothes can be named by more than one of
        // them, so repeats are removed before they cost a drawing.
        foreach (string address in Wholes().Distinct().Where(address => !PlaceBook.Panoramas.Any(place => IsPiece(address, place.Key))))
        {
            yield return () => Whole(address);
        }

        foreach (string address in Sheets(new InterfaceArtist()))
        {
            // Drawings.Of stands inside the lambda, so the sheet is drawn when the step runs and
            // not when the steps are listed.
            yield return () => Pieces(address, Drawings.Of(address));
        }

        foreach ((string name, Atlas sheet) in InterfaceArtist.BuiltIn())
        {
            // The prefix keeps these names apart from those of the sheets that have an address.
            yield return () => Pieces("built-in/" + name, sheet);
        }

        foreach (string address in new SoundArtist().KnownAddresses)
        {
            // The sound is made once for its fingerprint and again whenever Content is called, so
            // its bytes aren't held in between.
            yield return () => [new Look(address, Fingerprint.OfSound(Studio.Make(address)!), address, () => Studio.Make(address)!)];
        }

        yield return () => Movements("person", Skeletons.Avatar);
        yield return () => Movements("pet", Skeletons.Pet);
    }

    /// <summary>Sheets that show one thing in all its states, or a part of a place.</summary>
    private static IEnumerable<string> Wholes()
    {
        // The embedded resource lists one scene file a line; blank lines and stray spaces are
        // dropped, which also takes care of "\r\n". The result is filled before the method
        // returns, so the reader may be disposed then.
        using var scenes = new StreamReader(typeof(ContentPack).Assembly.GetManifestResourceStream("SceneFiles")!);
        return
        [
            .. scenes.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(FileNames.PictureOf),
            .. Sheets(new PlacesArtist()),
            .. Sheets(new PeopleArtist()),
            .. FurnitureList.All.Select(item => $"Furniture/{item.Category}/{item.Name}"),
            .. Collections.Names.SelectMany(Collections.Of)
                .Select(good => $"{(good.IsFurniture ? "Furniture" : "Clothes")}/{good.Category}/{good.Name}"),
            .. Cuts,
        ];
    }

    /// <summary>
    /// Keeps the addresses of sheets only and cuts off the four characters of ".xml", because the
    /// drawing code adds endings of its own.
    /// </summary>
    private static IEnumerable<string> Sheets(IContentSource artist) =>
        artist.KnownAddresses.Where(address => address.EndsWith(".xml", StringComparison.Ordinal)).Select(address => address[..^4]);

    /// <summary>
    /// The hyphen belongs to the test: without it a place would also claim the pieces of another
    /// whose name begins with its own.
    /// </summary>
    private static bool IsPiece(string address, string place) => address.StartsWith($"Backgrounds/{place}-", StringComparison.Ordinal);

    /// <summary>The game's pieces are large and take long. A quarter of their size shows as much.</summary>
    private static IEnumerable<Look> Parts(string place, Panorama panorama)
    {
        // Size of one piece at a quarter of the scale. Three columns and two rows make a picture
        // of 1260 by 706.
        const int Width = 420;
        const int Height = 353;
        // Used twice, for the fingerprints and again for the file. The "with" expression works on
        // a copy, so the panorama of the caller keeps its scale.
        SKBitmap Draw() => (panorama with { Scale = 0.25 }).Draw(0, 0, 3 * Width, 2 * Height, SKAlphaType.Premul);
        using SKBitmap drawn = Draw();
        using SKBitmap whole = drawn.Copy(SKColorType.Rgba8888);
        // Six entries are cut from one drawing: row 1, column 2 starts at (840, 353) and is "lower
        // right". They must be built before the method returns, because the bitmap they read is
        // disposed then. All six share one file, the whole picture.
        return
        [
            .. from row in Enumerable.Range(0, 2)
               from column in Enumerable.Range(0, 3)
               select new Look(
                   $"Backgrounds/{place}/{(row == 0 ? "upper" : "lower")} {(column switch { 0 => "left", 1 => "middle", _ => "right" })}",
                   Fingerprint.OfPicture(whole, SKRectI.Create(column * Width, row * Height, Width, Height)),
                   $"Backgrounds/{place}.png", Picture),
        ];

        // Draws afresh, since the bitmaps of the outer method are gone when Content is called.
        byte[] Picture()
        {
            using SKBitmap again = Draw();
            using SKData png = again.Encode(SKEncodedImageFormat.Png, 100);
            // Copies the bytes out before the encoded data is disposed.
            return png.ToArray();
        }
    }

    private static IEnumerable<Look> Whole(string address)
    {
        // What moves by bones of its own has them beside its picture.
        if (Studio.Make(address + ".atlas") is not null)
        {
            // One page serves the sheet and all its movements, and the lambdas below keep these
            // bytes alive as long as their entries.
            byte[] page = Studio.Make(address + ".crn")!;
            using SKBitmap parts = Fingerprint.Read(page);
            var body = new PosedSkeleton(Encoding.UTF8.GetString(Studio.Make(address + ".json")!));
            // The first entry covers the picture of the parts, and one more for each animation
            // covers how the bones move. A change to the movement alone therefore shows under its
            // own name.
            return
            [
                new Look(address, Fingerprint.OfPicture(parts, parts.Info.Rect), address + ".png", () => page),
                .. body.Animations.Select(name =>
                    new Look($"{address}/{name}", Fingerprint.OfMovement(body, name), address + ".png", () => page)),
            ];
        }

        Atlas atlas = Drawings.Of(address);
        using SKBitmap sheet = Fingerprint.Read(atlas.Png);
        // The fingerprint covers all sprites of the sheet together, so a change to one state marks
        // the whole thing as changed.
        return [new Look(address, Fingerprint.OfSprites(sheet, DrawnAtlas.List(atlas)), address + ".png", () => atlas.Png)];
    }

    /// <summary>A sheet of many things. The frames of a moving one belong together.</summary>
    private static IEnumerable<Look> Pieces(string address, Atlas atlas)
    {
        using SKBitmap sheet = Fingerprint.Read(atlas.Png);
        // Groups sprites by their name without frame number and ending: "Fish.png", "Fish_0.png"
        // and "Fish_12.png" all become "Fish" and share one fingerprint.
        return
        [
            .. DrawnAtlas.List(atlas).GroupBy(sprite => Frame().Replace((string)sprite.Attribute("name")!, ""))
                .Select(thing => new Look($"{address}/{thing.Key}", Fingerprint.OfSprites(sheet, thing), address + ".png", () => atlas.Png)),
        ];
    }

    private static IEnumerable<Look> Movements(string who, string skeleton)
    {
        var body = new PosedSkeleton(skeleton);
        // May be worked out late, as no bitmap is involved that would be disposed first. The file
        // shown for each movement is the JSON of the whole skeleton.
        return body.Animations.Select(name => new Look(
            $"Movements/{who}/{name}", Fingerprint.OfMovement(body, name), $"{who}.json", () => Encoding.UTF8.GetBytes(skeleton)));
    }

    /// <summary>
    /// The number is optional, so a still sprite loses only its ending.
    /// </summary>
    [GeneratedRegex(@"(_\d+)?\.png$")]
    private static partial Regex Frame();
}
