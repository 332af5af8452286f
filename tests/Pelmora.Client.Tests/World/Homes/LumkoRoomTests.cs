using System.Collections;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

/// <summary>The mascot's home is the same in every world, but its furniture isn't called the same there.</summary>
public sealed class LumkoRoomTests : LocationTest
{
    /// <summary>Every world has them.</summary>
    private static readonly string[] known = ["Recorder1001", "Computer1001", "TV2", "Vase17"];

    [Theory]
    [InlineData(0, 74)]
    [InlineData(41, 69)]
    [InlineData(56, 69)]
    [InlineData(67, 69)]
    [InlineData(67, 69, true)]
    public void Lumko_is_well_furnished_whatever_the_shop_calls_its_goods(int firstNumber, int pieces, bool isInTroubleAtFirst = false)
    {
        if (firstNumber > 0)
        {
            Lost.UnionWith(LumkoRoom.Furniture.Select(place => place.Name).Except(known));
            Shop = $"{{{string.Join(',', FurnitureRules.ShopCategories.Select(kind => $"\"{kind}\":{{{Shelf(kind)}}}"))}}}";
        }

        if (isInTroubleAtFirst)
        {
            Array.ForEach(LumkoRoom.Furniture, place => Failures[place.Name + ".xml"] = 503);
            Main.instance.StartRoutine(Recover());
        }

        Enter("LumkoHome");
        IsoParameters[] home = [.. Grid.getIsoParemetersList().Where(piece => !RoomEntry.IsNotFurnishing(piece.isoTag))];
        Assert.Equal(pieces, home.Length);
        Assert.Empty(
            from one in home
            from other in home
            where one != other && !IsInnerWall(one) && !PlacingRules.IsHanging(one.isoTag) && !PlacingRules.IsHanging(other.isoTag)
                && !IsOnTop(one, other) && !IsOnTop(other, one)
                && one.isoX < other.isoX + other.isoWidth && other.isoX < one.isoX + one.isoWidth
                && one.isoY < other.isoY + other.isoLength && other.isoY < one.isoY + one.isoLength
            select $"{one.isoName} stands in {other.isoName}");
        if (firstNumber > 0)
        {
            Assert.Empty(home.Where(piece => IsoEngine.isSettable(piece.isoTag) && piece.isoZ == 0).Select(piece => piece.isoName));
        }

        IEnumerator Recover()
        {
            yield return Wait.Until(() => Fetched.Count(static file => file == "Sofa6.xml") == 4);
            Failures.Clear();
        }

        string Shelf(string kind) => string.Join(',', Enumerable.Range(firstNumber, 12).Select(n => $"\"{kind}{n}\":[\"G\",10]"));

        static bool IsInnerWall(IsoParameters piece) => piece.isoTag is "Partition" or "Door";

        static bool IsOnTop(IsoParameters small, IsoParameters table) => small.isoZ > 0 && IsoEngine.isTable(table.isoTag);
    }

    [Theory]
    [InlineData("Sofa6.xml")]
    [InlineData("FurnitureShop.json")]
    public void A_file_that_hangs_holds_the_visitor_up_for_a_moment_only(string file)
    {
        Held[file] = true;
        Lost.Add("TV2");
        Shop = """{"Sofa":{"Sofa1":["G",10],"Sofa2":["G",10],"Sofa3":["G",10],"Sofa6":["G",10]}}""";
        double begun = Frame.Time;
        Enter("LumkoHome");
        Assert.InRange(Frame.Time - begun, 0, 11);
        Assert.Equal(73, Grid.getIsoParemetersList().Count(piece => !RoomEntry.IsNotFurnishing(piece.isoTag)));
    }
}
