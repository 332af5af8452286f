/*
 * Tests the drawn interface sheets and the synthesised sounds against the catalogues and rules
 * that name them. The catalogue and rule tests collect names from JSON and look each up as a
 * sprite in one sheet. The layout and frame tests share the lazy table of sheets that DrawAll
 * fills, so the first of them to run pays for the drawing. The icon test leaves the finished
 * sheets alone and paints the recipes again through Overhang, with room around them. The sound
 * tests read 16-bit samples straight from the file bytes behind a 44-byte header.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Pelmora.Artwork.Interface;
using Pelmora.Artwork.Sounds;
using Pelmora.LocalWorld;
using SkiaSharp;
using Xunit;

namespace Pelmora.Artwork.Tests;

public partial class InterfaceArtTests
{
    /// <summary>
    /// Filled once, by whichever test first asks for Value. Keys keep their ".xml" ending. A sheet
    /// that can't be drawn throws here, and the exception is kept and thrown again to the next test
    /// that asks.
    /// </summary>
    private static readonly Lazy<Dictionary<string, (SKSizeI Size, XElement[] Sprites)>> sheets = new(DrawAll);

    [Theory]
    [InlineData("Shops/ThingsPrice.json", "Consumables/Consumables")]
    [InlineData("RulesForThings.json", "Consumables/Consumables")]
    [InlineData("Boxes.json", "Consumables/Consumables")]
    [InlineData("ThingsToAskFor.json", "Consumables/Consumables")]
    [InlineData("Shops/AnimationsPrice.json", "GUIElements/AnimationIcons")]
    public void Whatever_a_catalogue_names_has_a_picture(string catalogue, string sheet)
    {
        using var atlas = new DrawnAtlas(sheet);
        JsonObject things = JsonNode.Parse(ContentPack.Make(catalogue)!)!.AsObject();
        Assert.NotEmpty(things);
        // The keys of the catalogue are the names looked for, and its values play no part. Sprites
        // that no catalogue names are allowed.
        Assert.All(things, thing => Assert.Contains(thing.Key + ".png", atlas.Entries.Keys));
    }

    [Theory]
    [InlineData("Result", "GUIElements/GUIJob")]
    [InlineData("character", "Characters/SmallCharactersAtlas")]
    public void Whatever_work_and_quests_name_has_a_picture(string member, string sheet)
    {
        using var atlas = new DrawnAtlas(sheet);
        // Searches the serialised rules as text, so the member is found at whatever depth it
        // stands. The pattern relies on ToJsonString writing no space after the colon, and it
        // passes over values that are empty or not strings.
        string[] names =
            [.. Regex.Matches(Rules.All.ToJsonString(), $"\"{member}\":\"([^\"]+)\"").Select(m => m.Groups[1].Value).Distinct()];
        // Without this, a renamed member would match nothing and the check below would pass on an
        // empty list.
        Assert.NotEmpty(names);
        Assert.All(names, name => Assert.Contains(name + ".png", atlas.Entries.Keys));
    }

    /// <summary>A word that is misspelt in a recipe shows here: a sheet with one can't be drawn.</summary>
    [Fact]
    public void Every_sheet_can_be_drawn_and_its_sprites_lie_apart()
    {
        Assert.True(sheets.Value.Count > 100);
        foreach (var (address, (size, sprites)) in sheets.Value)
        {
            SKRectI[] places = [.. sprites.Select(DrawnAtlas.Place)];
            Assert.True(places.All(SKRectI.Create(size).Contains), $"{address}: a sprite lies beside the texture");
            for (int i = 0; i < places.Length; i++)
            {
                // Compares each sprite only with those after it, so a pair is tested once. Sprites
                // that merely share an edge don't intersect.
                Assert.False(places.AsSpan(i + 1).ToArray().Any(places[i].IntersectsWith),
                    $"{address}: {sprites[i].Attribute("name")} overlaps another");
            }
        }
    }

    /// <summary>Portraits and backgrounds may run off their edges; a thing by itself, moving or not, may not.</summary>
    [Fact]
    public void No_icon_is_cut_off_by_the_edge_of_its_sprite()
    {
        SpriteTable table = SpriteTable.Load("sheets/");
        // Yields the offenders by name, so a failure lists them. A recipe is checked only if all
        // its layers are of the kinds named here or begin with '~'; one layer of another kind
        // exempts it. One pixel over the edge is tolerated.
        Assert.Empty(
            from address in table.Addresses.AsParallel()
            from recipe in table.Find(address)!
            where !address.StartsWith("Characters/", StringComparison.Ordinal)
                && recipe.Layers.All(layer => layer.Kind is "icon" or "glow" or "pivot" or ['~', ..]) && Overhang(recipe) > 1
            select address + " " + recipe.Name);
    }

    /// <summary>The game drops a movement that lacks its first frame, and one with a gap ends there.</summary>
    [Fact]
    public void Moving_pictures_have_all_their_frames()
    {
        int moving = 0;
        foreach (var (_, sprites) in sheets.Value.Values)
        {
            string[] names = [.. sprites.Select(e => (string)e.Attribute("name")!)];
            // Groups numbered sprites by the name before the last underscore: "a_1_2.png" is frame
            // 2 of "a_1". Names without a number don't match and are left out.
            foreach (var cycle in names.Select(n => Frame().Match(n)).Where(m => m.Success).GroupBy(m => m.Groups[1].Value))
            {
                // A movement needs the picture without a number as well as the numbered ones.
                Assert.Contains(cycle.Key + ".png", names);
                int[] frames = [.. cycle.Select(m => int.Parse(m.Groups[2].Value, CultureInfo.InvariantCulture)).Order()];
                // Sorted numbers must run from 0 without gap or repeat: 0, 1, 2 passes, while 1, 2
                // or 0, 0, 1 or 0, 2 fails.
                Assert.Equal(Enumerable.Range(0, frames.Length), frames);
                moving++;
            }
        }

        // Guards against a change of naming that would leave no groups to check.
        Assert.True(moving > 10);
    }

    [Fact]
    public void The_music_begins_again_without_a_seam_and_never_clips()
    {
        byte[] file = Studio.Make("Audio/Spring.wav")!;
        // Skips the 44 bytes of header and reads two bytes a sample, so a file of 1044 bytes gives
        // 500 samples.
        short[] samples =
            [.. Enumerable.Range(0, (file.Length - 44) / 2).Select(i => BinaryPrimitives.ReadInt16LittleEndian(file.AsSpan(44 + (2 * i))))];
        // The steepest change between neighbouring samples is the yardstick for the seam below.
        int largestStep = samples.Zip(samples.Skip(1), (a, b) => Math.Abs(b - a)).Max();
        // The cast to int matters: Math.Abs on a short throws for -32768. The lower bound also
        // catches music that is far too quiet.
        Assert.InRange(samples.Max(s => Math.Abs((int)s)), 10000, 25000);
        // When the music repeats, the last sample is followed by the first. That jump may be a
        // quarter of the largest step within the piece at most, so it can't stand out.
        Assert.InRange(Math.Abs(samples[0] - samples[^1]), 0, largestStep / 4);

        // No part of it is silent, and none drowns the others.
        double[] parts = [.. samples.Chunk(16000 * 8).SkipLast(1).Select(part => Math.Sqrt(part.Average(s => (double)s * s)))];
        // The loudest stretch may be twice as loud as the quietest. A wholly silent one makes the
        // divisor zero, and the ratio then falls outside the range.
        Assert.InRange(parts.Max() / parts.Min(), 1, 2);
    }

    /// <summary>One that breaks off ends with a crack.</summary>
    [Fact]
    public void Every_other_sound_has_died_away_at_its_end() => Assert.All(
        new SoundArtist().KnownAddresses.Where(address => address != "Audio/Spring.wav"),
        address => Assert.InRange(BinaryPrimitives.ReadInt16LittleEndian(Studio.Make(address).AsSpan()[^2..]), -20, 20));

    /// <summary>What is heard at every tap and step is a knock: its second half is nearly silent.</summary>
    [Theory]
    [InlineData("clickBtn")]
    [InlineData("walk")]
    public void Taps_and_steps_are_short(string sound)
    {
        byte[] file = Effects.Render(sound);
        // The chunk size is one more than half the samples, rounded down, so that there are
        // exactly two chunks even for an odd count: 1001 samples give 501 and 500. Each half
        // becomes its sum of squares, its energy.
        double[] halves = [.. Enumerable.Range(0, (file.Length - 44) / 2)
            .Select(i => (double)BinaryPrimitives.ReadInt16LittleEndian(file.AsSpan(44 + (2 * i)))).Chunk(((file.Length - 44) / 4) + 1)
            .Select(half => half.Sum(sample => sample * sample))];
        // The second half may hold 2 % of the energy of the first at most.
        Assert.InRange(halves[1] / halves[0], 0, 0.02);
    }

    /// <summary>
    /// Strips the four characters of ".xml" to get the address that the drawing code takes. The
    /// codec serves only to read the size of the texture from the picture itself, which the sprites
    /// are then measured against.
    /// </summary>
    private static Dictionary<string, (SKSizeI Size, XElement[] Sprites)> DrawAll() => new InterfaceArtist().KnownAddresses
        .Where(address => address.EndsWith(".xml", StringComparison.Ordinal))
        .AsParallel()
        .ToDictionary(address => address, address =>
        {
            XElement[] sprites = [.. DrawnAtlas.List(address[..^4])];
            using SKCodec texture = SKCodec.Create(new MemoryStream(Drawings.Of(address[..^4]).Png));
            return (texture.Info.Size, sprites);
        });

    /// <summary>By how many pixels a drawing reaches over the edge of its sprite, at the worst moment of its movement.</summary>
    private static int Overhang(SpriteRecipe recipe)
    {
        // Room on every side in which paint beyond the sprite still shows. It also caps the
        // result: what reaches further than 24 pixels is lost and counts as 24.
        const int Margin = 24;
        // A layer whose kind begins with '~' moves, so the recipe is painted at 0, 1/8 and so on
        // up to 7/8 of its cycle. A still one needs one painting.
        int moments = recipe.Layers.Any(layer => layer.Kind[0] == '~') ? 8 : 1;
        using var canvas = new SKBitmap(
            new SKImageInfo(recipe.Width + (2 * Margin), recipe.Height + (2 * Margin), SKColorType.Rgba8888, SKAlphaType.Premul));
        canvas.Erase(SKColors.Transparent);
        using var pen = new SKCanvas(canvas);
        pen.Translate(Margin, Margin);
        // The canvas isn't erased between moments, so the used area afterwards covers them all and
        // gives the worst case.
        for (int moment = 0; moment < moments; moment++)
        {
            SpritePainter.Paint(pen, recipe, (float)moment / moments);
        }

        SKRectI used = SpriteSheet.Used(canvas);
        // The smallest free border decides. If paint begins at column 22 and the other sides have
        // more room, the result is 24 - 22 = 2. A drawing well inside its sprite gives a negative
        // number, and an empty one 0.
        return used.IsEmpty ? 0 : Margin - new[] { used.Left, used.Top, canvas.Width - used.Right, canvas.Height - used.Bottom }.Min();
    }

    /// <summary>
    /// The first group is greedy and takes all up to the last underscore; the second is the number
    /// of the frame.
    /// </summary>
    [GeneratedRegex(@"^(.+)_(\d+)\.png$")]
    private static partial Regex Frame();
}
