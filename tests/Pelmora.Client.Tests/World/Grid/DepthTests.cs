using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

public sealed class DepthTests : GridTest
{
    [Theory]
    [InlineData("A B T P", "B 0, A 5, T 205, P 210")]
    [InlineData("T P A B", "B 0, P 5, A 105, T 305")]
    public void The_order_follows_the_test_and_the_registration(string registered, string expected)
    {
        foreach (string id in registered.Split(' '))
        {
            _ = id switch
            {
                "A" => Put("A", "Player", 10, 10, 1, 1),
                "B" => Put("B", "Sofa", 8, 9, 2, 3),
                "T" => Put("T", "Full_Table", 12, 12, 2, 2),
                _ => Put("P", "Pet", 14, 9, 1, 1),
            };
        }

        Engine.render();
        Assert.Equal(expected, Orders());
        Assert.Equal(-0.0125f, Engine.getIsoObject(expected.Split(' ')[2])!.Position.Z, 5);
    }

    [Fact]
    public void What_stands_behind_comes_first_whatever_was_placed_first()
    {
        Put("bar", "Bollard", 31, 39, 6, 5);
        Put("microphone", "Microphone", 21, 47, 2, 2);
        Put("bed", "Double_Bed", 23, 39, 8, 14);
        Engine.render();
        Assert.Equal("microphone 0, bed 5, bar 10", Orders());

        // It is found out anew for whatever moves.
        Engine.setPositionPoint("bar", 10, 39, 0);
        Engine.render();
        Assert.Equal("bar 0, microphone 5, bed 10", Orders());
    }

    [Fact]
    public void Furniture_keeps_its_order_whoever_walks_about()
    {
        Put("stool", "Stool", 38, 43, 3, 3);
        Put("table", "Half_Table", 39, 39, 5, 5);
        IsoParameters[] people = [.. Enumerable.Range(0, 6).Select(i => Put("person" + i, "Player", 30, 30, 1, 1))];
        var random = new Random(1);
        for (int i = 0; i < 50; i++)
        {
            Array.ForEach(people, person => Engine.setPositionPoint(person.isoID, random.Next(60), random.Next(30), 0));
            Engine.render();
            Assert.True(Engine.getIsoParameters("table")!.sortingOrder < Engine.getIsoParameters("stool")!.sortingOrder);
        }
    }

    [Theory]
    [InlineData("table first")]
    [InlineData("vase first")]
    public void A_vase_is_drawn_over_its_table(string order)
    {
        if (order == "vase first")
        {
            Put("vase", "Vase", 5, 5, 1, 1);
        }

        Put("table", "Full_Table", 5, 5, 4, 4);
        if (order == "table first")
        {
            Put("vase", "Vase", 5, 5, 1, 1);
        }

        Engine.setPositionPoint("vase", 5, 5, 2);
        Engine.render();
        Assert.Equal("table 0, vase 5", Orders());
    }

    [Fact]
    public void The_order_is_worked_out_when_somebody_has_reached_another_cell()
    {
        Put("sofa", "Sofa", 10, 10, 2, 2);
        IsoParameters walker = Put("7", "Player", 5, 10, 1, 1);
        Frame.StepMany(10);
        Assert.Equal("7 0, sofa 200", Orders());
        walker.isoPointX = 14;
        Frame.Step(0.1);
        Assert.Equal("7 0, sofa 200", Orders());
        Frame.StepMany(8);
        Assert.Equal("sofa 0, 7 5", Orders());
        walker.isoPointX = 5;
        Engine.renderEnabled = false;
        Frame.StepMany(10);
        Assert.Equal("sofa 0, 7 5", Orders());
    }

    [Fact]
    public void Three_hundred_things_are_ordered_within_a_fraction_of_a_frame()
    {
        for (int i = 0; i < 320; i++)
        {
            Put("thing" + i, i % 16 == 0 ? "Player" : "Chair", i * 37 % 90, i * 53 % 80, 1 + (i % 4), 1 + (i % 5));
        }

        Engine.render();
        var best = TimeSpan.MaxValue;
        for (int i = 0; i < 20; i++)
        {
            // Only a move makes it sort at all.
            Engine.setPositionPoint("thing0", i + 1, i + 1, 0);
            long start = System.Diagnostics.Stopwatch.GetTimestamp();
            Engine.render();
            TimeSpan took = System.Diagnostics.Stopwatch.GetElapsedTime(start);
            best = took < best ? took : best;
        }

        Assert.True(best.TotalMilliseconds < 16, $"{best.TotalMilliseconds} ms");
    }

    private string Orders() =>
        string.Join(", ", Engine.getIsoParemetersList().OrderBy(p => p.sortingOrder).Select(p => $"{p.isoID} {p.sortingOrder}"));
}
