/*
 * Checks painted backgrounds and furniture by looking at their pixels and measurements rather than
 * comparing them with stored pictures. Pieces come either from DrawnAtlas, which knows named
 * sprites with their place, offset and numbers, or from Studio.Make, whose result is decoded into
 * an SKBitmap. Several tests then rebuild the scene's layout: scene units of 100 pixels with y
 * counted upwards are turned into canvas pixels with y counted downwards, and single cells are
 * looked up in the result. The tests share no state, so the numbers for position and scale stand
 * in the test that uses them.
 */
using Pelmora.Artwork.Painting;
using Pelmora.Artwork.Places.Outdoors;
using SkiaSharp;
using Xunit;

namespace Pelmora.Artwork.Tests;

/// <summary>Puts places together as the game does: sizes and places are those of its scenes.</summary>
public class PlacesArtTests
{
    /// <summary>Whichever piece is drawn last, the whole must look the same and leave nothing of the camera's view empty.</summary>
    [Theory]
    [InlineData("IceRink", 6)]
    [InlineData("CityNight", 6)]
    [InlineData("Scientist", 6)]
    [InlineData("NY", 4)]
    [InlineData("Square", 2)]
    public void The_pieces_of_a_place_meet_without_gap_or_seam(string place, int count)
    {
        // The pieces are painted in parallel, but AsOrdered keeps them in number order. Put relies
        // on that: pieces[i] has to be the one whose sprite is called i + 1.
        DrawnAtlas[] pieces =
            [.. Enumerable.Range(1, count).AsParallel().AsOrdered().Select(number => new DrawnAtlas($"Backgrounds/{place}-{number}"))];
        // The size follows from the steps in Put: two columns of 1024 pixels make 2048, while two
        // of 1259 or three of 839 make just under 2520.
        using var whole = new SKBitmap(count == 4 ? 2048 : 2520, 1411);
        using var backwards = new SKBitmap(whole.Width, whole.Height);
        // The same pieces are put down first to last and last to first. Where two overlap, a
        // different one ends on top, so any disagreement between neighbours shows as a difference
        // between the bitmaps.
        Put(whole, Enumerable.Range(0, count));
        Put(backwards, Enumerable.Range(0, count).Reverse());
        SKColor[] one = whole.Pixels;
        SKColor[] other = backwards.Pixels;
        Assert.DoesNotContain(one, pixel => pixel.Alpha < 255);
        // Differences of the three colour channels are added up for each pixel, and a sum up to 60
        // passes as equal. At most 900 pixels may differ by more, out of about 3.5 million in the
        // wide picture.
        int changed = one.Zip(other, (a, b) => Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue))
            .Count(step => step > 60);
        Assert.InRange(changed, 0, 900);
        Array.ForEach(pieces, piece => piece.Dispose());

        void Put(SKBitmap picture, IEnumerable<int> order)
        {
            using var canvas = new SKCanvas(picture);
            foreach (int i in order)
            {
                // Gives a piece's origin in scene units and its scale. With six pieces, i = 4 is
                // in column 1 of the second row: x = 8.39, y = 0, so its origin lands on pixel
                // (839, 1411). Pieces 0 to 2 sit 7.049 units higher, at about 706.
                var (x, y, scale) = count switch
                {
                    2 => (i * 12.59f, 0f, 1f),
                    4 => (i % 2 * 10.24f, i < 2 ? 7.049f : 0, 0.5f),
                    _ => (i % 3 * 8.39f, i < 3 ? 7.049f : 0, 0.5f),
                };
                canvas.Save();
                canvas.Translate(x * 100, 1411 - (y * 100));
                canvas.Scale(scale);
                pieces[i].Show(canvas, $"{i + 1}.png", 0, 0);
                canvas.Restore();
            }
        }
    }

    /// <summary>Too small for the approved looks of a place. The light comes from one side, so outlines are compared.</summary>
    [Fact]
    public void A_duck_that_swims_to_the_left_is_one_that_swims_to_the_right_in_a_mirror()
    {
        const int Size = 120;
        bool[] left = Outline(left: true);
        bool[] right = Outline(left: false);
        // Compares each pixel with its mirror image in the same row: i - i % Size is the start of
        // the row, and the rest counts back from its end. For i = 125 that is row start 120,
        // column 5, so the partner is 120 + 119 - 5 = 234.
        int different = Enumerable.Range(0, left.Length).Count(i => left[i] != right[i - (i % Size) + Size - 1 - (i % Size)]);
        // Twenty of the 14400 pixels may differ, which leaves room for smoothing at the edge.
        Assert.InRange(different, 0, 20);

        static bool[] Outline(bool left)
        {
            using var picture = new SKBitmap(Size, Size);
            using var canvas = new SKCanvas(picture);
            using var easel = new Easel(canvas);
            Spot middle = Iso.At(0, 0);
            // Moves the duck's cell to the centre of the bitmap. The comparison mirrors about that
            // centre, so an off-centre duck would fail even if it were painted symmetrically.
            canvas.Translate((float)((Size / 2) - middle.X), (float)((Size / 2) - middle.Y));
            easel.Duck(0, 0, Palette.Butter, left);
            return [.. picture.Pixels.Select(pixel => pixel.Alpha > 128)];
        }
    }

    /// <summary>
    /// First checks that the wanted addresses are known to the artist, which needs no painting,
    /// then paints just the hanging parts and looks for their sprites.
    /// </summary>
    [Fact]
    public void Every_place_that_one_can_visit_has_its_pictures()
    {
        string[] six =
        [
            "IceRink", "Alley", "Park", "City", "CityNight", "Club", "Maiden", "Businessman", "Cook", "Florist",
            "Musician", "Scientist", "Halloween", "Defender", "SummerFest",
        ];
        string[] wanted =
        [
            .. six.SelectMany(place => Enumerable.Range(1, 6).Select(i => $"{place}-{i}")), "Square-1", "Square-2",
            "SquareNewYear-1", "SquareNewYear-2", "Beach-1", "Beach-2", "Easter-1", "Easter-2",
            "NY-1", "NY-2", "NY-3", "NY-4", "ArborAtlas", "BuildingPartAtlas", "BuildingPartCityNightAtlas",
            "BuildingPartCityNightLightsAtlas", "BushAtlas", "MetallConstructionAtlas", "ClubPartAtlas",
            "RoofDefenderAtlas", "SideRoofDefenderAtlas", "LightsNewYear2020-1", "LightsNewYear2020-2",
            "SummerFest2021/PartBkgSummerFest2021-1", "SummerFest2021/PartBkgSummerFest2021-2-Atlas",
            "SummerFest2021/PartBkgSummerFest2021-3-Atlas", "SummerFest2021/LanternSummerFest2021",
        ];
        string[] known = [.. new Pelmora.Artwork.Places.PlacesArtist().KnownAddresses];
        Assert.All(wanted, name => Assert.Contains($"Backgrounds/{name}.crn", known));
        // The hanging parts are the last 15 names of the list above, from ArborAtlas on. Whoever
        // adds a name at the end must raise this count, or ArborAtlas silently drops out of the
        // check.
        var hanging = wanted.TakeLast(15).AsParallel().Select(name => (Name: name, Atlas: new DrawnAtlas("Backgrounds/" + name)));
        Assert.All(hanging.ToArray(), drawn =>
        {
            // Derives the sprite's name from the address: the folder goes, then "-Atlas" before
            // "Atlas", so that no dash is left over.
            // "SummerFest2021/PartBkgSummerFest2021-2-Atlas" becomes "PartBkgSummerFest2021-2".
            // The night building keeps the sprite name "BuildingPart" of the day, but its lights
            // stay "BuildingPartCityNightLights".
            string sprite = drawn.Name[(drawn.Name.LastIndexOf('/') + 1)..].Replace("-Atlas", "").Replace("Atlas", "")
                .Replace("BuildingPartCityNight", drawn.Name.Contains("Lights") ? "BuildingPartCityNight" : "BuildingPart");
            Assert.Contains(sprite + ".png", drawn.Atlas.Entries.Keys);
            Assert.True(drawn.Atlas.Place(sprite + ".png").Width > 40, drawn.Name);
            drawn.Atlas.Dispose();
        });
    }

    /// <summary>Scaled down, a picture fades out at its edge: the grass would shine through where two of them only just meet.</summary>
    [Fact]
    public void The_parts_of_a_slide_overlap()
    {
        using SKBitmap left = SKBitmap.Decode(Pelmora.Artwork.Studio.Make("Furniture/Aquapark/Slide2Parts/Slide2_5.crn"));
        using SKBitmap right = SKBitmap.Decode(Pelmora.Artwork.Studio.Make("Furniture/Aquapark/Slide2Parts/Slide2_6.crn"));
        // The rows in which the left part is fully opaque close to its right edge. In these rows
        // the right part must be opaque from its second column on.
        int[] chute = [.. Enumerable.Range(0, left.Height).Where(y => left.GetPixel(1022, y).Alpha == 255)];
        // Assert.All passes on an empty list, so a chute that misses this column would otherwise
        // go unnoticed.
        Assert.NotEmpty(chute);
        Assert.All(chute, y => Assert.Equal(255, right.GetPixel(1, y).Alpha));
    }

    /// <summary>The game lets people swim in two rectangles of cells, whatever the picture shows.</summary>
    [Fact]
    public void People_swim_where_the_pool_has_water()
    {
        using var park = new SKBitmap(2300, 1500);
        using (var canvas = new SKCanvas(park))
        {
            // Horizontal places of the eight pieces in scene units: the first four form one row,
            // the last four another.
            double[] across = [0, 5.12, 10.24, 15.342, 0, 5.12, 10.23, 15.346];
            for (int i = 0; i < 8; i++)
            {
                using var piece = new DrawnAtlas($"Backgrounds/Aquapark/Pool{i + 1}");
                canvas.Save();
                // The scene is shifted by 5 units across and 36 up to fit the bitmap, and IsWater
                // must use the same shift. Piece 0 gets its origin at about (342, 692), piece 4 at
                // about (342, 1129).
                canvas.Translate((float)((20.48 - 12.06 + across[i] - 5) * 100),
                    (float)(1500 - ((36 - 27.921 - (i < 4 ? 0 : 4.373)) * 100)));
                canvas.Scale(0.5f);
                piece.Show(canvas, $"Pool{i + 1}.png", 0, 0);
                canvas.Restore();
            }
        }

        // Corners and inner cells of the two swimming rectangles: the large one spans about 217 to
        // 302 by 245 to 339, the small one joins it at 265 to 294 from 223 on.
        Assert.All(
            [(217, 245), (302, 246), (302, 339), (217, 339), (250, 290), (265, 223), (294, 223), (294, 262)],
            cell => Assert.True(IsWater(cell), $"{cell} is dry"));
        // These cells lie six or seven cells beyond an edge of the rectangles, so water that
        // spreads too far is noticed as well.
        Assert.All([(211, 290), (308, 300), (250, 238), (258, 230), (260, 346), (300, 230)],
            cell => Assert.False(IsWater(cell), $"{cell} is wet"));

        bool IsWater((int X, int Y) cell)
        {
            // Turns a cell into a pixel: x grows with X - Y, and the height falls with X + Y. Cell
            // (217, 245) is at 15.48 - 2.8 = 12.68 across and 36 - 23.1 = 12.9 up, which is about
            // pixel (1268, 210).
            SKColor colour = park.GetPixel((int)((15.48 + (0.1 * (cell.X - cell.Y))) * 100),
                (int)(1500 - ((36 - (0.05 * (cell.X + cell.Y))) * 100)));
            return colour.Alpha == 255 && colour.Blue > colour.Red + 25;
        }
    }

    /// <summary>Crowns, parasols and jets reach far beyond their footprints, and a piece is drawn on a canvas of limited size.</summary>
    [Theory]
    [InlineData("BigCupboard", "G_BigCupboard101")]
    [InlineData("BigCupboard", "TreeCityNight1")]
    [InlineData("Half_Table", "Half_TableCity1")]
    [InlineData("Half_Table", "Half_TablePark1")]
    [InlineData("Cupboard", "CupboardCity2")]
    [InlineData("Fountain", "Fountain2")]
    [InlineData("Aquapark", "Bush1")]
    [InlineData("BigCupboard", "BigCupboard1019")]
    [InlineData("BigCupboard", "BigCupboard1021")]
    [InlineData("BigCupboard", "BigCupboard1022")]
    [InlineData("BigCupboard", "BigCupboard1033")]
    [InlineData("Cupboard", "Cupboard1015")]
    public void Tall_pieces_are_not_cut_off(string category, string name)
    {
        using var piece = new DrawnAtlas($"Furniture/{category}/{name}");
        string sprite = category + ".png";
        SKRectI place = piece.Place(sprite);
        var (left, bottom) = piece.Offset(sprite);
        using var picture = new SKBitmap(place.Width, place.Height);
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Clear();
            // The offset is taken back so that the sprite fills the bitmap exactly, and the
            // bitmap's border is the sprite's border.
            piece.Show(canvas, sprite, -left, place.Height + bottom);
        }

        // A crown that was cut off leaves a long straight run of opaque pixels at the border,
        // while a rounded one touches it with a few. The top row and both side columns may have 16
        // each; the lower edge isn't checked.
        Assert.InRange(Enumerable.Range(0, place.Width).Count(x => picture.GetPixel(x, 0).Alpha > 240), 0, 16);
        Assert.All([0, place.Width - 1],
            x => Assert.InRange(Enumerable.Range(0, place.Height).Count(y => picture.GetPixel(x, y).Alpha > 240), 0, 16));
    }

    /// <summary>
    /// After dark the same pavement is warm before a shop and blue away from all lamps, and the shop's window stays bright.
    /// </summary>
    [Fact]
    public void The_night_is_painted_with_lights()
    {
        using SKBitmap upper = SKBitmap.Decode(Pelmora.Artwork.Studio.Make("Backgrounds/CityNight-1.crn"));
        // Finds the pixel of a cell in this one piece, with up in pixels above the ground. At(63,
        // 124) is x = 2533 - 1220 = 1313 and y = 1870 - 956 = 914.
        SKColor At(double x, double y, int up = 0) => upper.GetPixel((int)(2533 + (20 * (x - y))), (int)((10 * (x + y)) - 956 - up));
        Assert.True(At(63, 124).Red > At(63, 124).Blue + 40, "no light before the flower shop");
        Assert.True(At(60, 156).Blue > At(60, 156).Red + 25, "the far pavement isn't blue");
        Assert.True(At(62.3, 117, up: 150).Green > 210, "the door's glass is dark");
    }

    /// <summary>
    /// Winter pictures are tested too, so that a place painted green throughout the year fails.
    /// </summary>
    [Theory]
    [InlineData("Square-1", true)]
    [InlineData("SquareNewYear-1", false)]
    [InlineData("Park-1", true)]
    [InlineData("IceRink-1", false)]
    public void Meadows_are_green_unless_it_is_winter_there(string picture, bool isGreen)
    {
        using SKBitmap place = SKBitmap.Decode(Pelmora.Artwork.Studio.Make($"Backgrounds/{picture}.crn"));
        SKColor[] pixels = place.Pixels;
        // Counts a pixel as green if green leads red by more than 15 and blue by more than 30,
        // which leaves out grey and white. The cast keeps the division from being cut to a whole
        // number.
        double green = pixels.Count(pixel => pixel.Green > pixel.Red + 15 && pixel.Green > pixel.Blue + 30) / (double)pixels.Length;
        Assert.True((green > 0.1) == isGreen, $"{green:P0} is green");
    }

    /// <summary>What the game puts in rows must be exactly as long as its steps.</summary>
    [Theory]
    [InlineData("Partition", "PartitionMaiden1", 14)]
    [InlineData("Partition", "PartitionMaiden5", 19)]
    [InlineData("Bollard", "BollardClub2", 5)]
    [InlineData("Cupboard", "CupboardClub1", 5)]
    [InlineData("Cupboard", "Cupboard1030", 4)]
    [InlineData("NYInteractive", "Fence", 5)]
    [InlineData("ThingJob", "ThingJob3", 5)]
    public void Pieces_that_stand_in_rows_touch_each_other(string category, string name, int step)
    {
        using var piece = new DrawnAtlas($"Furniture/{category}/{name}");
        // Compared for equality, with no tolerance: in a row an error of one cell would add up
        // from piece to piece.
        Assert.Equal(step, piece.Number(category + ".png", "isoLength"));
    }
}
