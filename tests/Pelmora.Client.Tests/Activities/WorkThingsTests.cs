using System.Reflection;
using Pelmora.Artwork.Interface;
using Pelmora.Artwork.Rooms;
using Xunit;

namespace Pelmora.Client.Tests.Activities;

public sealed class WorkThingsTests
{
    private static readonly JobScene[] jobs =
        [new BusinessmanJob(), new CookJob(), new FloristJob(), new MusicianJob(), new ScientistJob()];

    /// <summary>What a recipe names must lie on the tables as the card and the pin show it, or nobody finds it.</summary>
    [Fact]
    public void A_thing_to_fetch_looks_like_its_icon()
    {
        IReadOnlyList<SpriteRecipe> icons = SpriteTable.Load("sheets/").Find("GUIElements/GUIJob")!;
        Placement[] things = [.. jobs.SelectMany(job => job.WorkThings).SelectMany(things => things)];
        Assert.NotEmpty(things);

        // The water cooler and the computer stand there as furniture.
        Assert.All(things.Where(thing => thing.Kind is "Vase" or "IngredientsJob"), thing => Assert.Equal(
            icons.Single(icon => icon.Name == thing.ID + ".png").Layers[0].Words[0],
            FurnitureList.Find(thing.Kind, thing.Name).Label.Split(',')[0]));
    }

    /// <summary>A chair or a table has its client's number. Beside it one stands as with the others, and serves that client.</summary>
    [Fact]
    public void The_things_of_all_clients_are_used_alike()
    {
        PropertyInfo plan = typeof(JobScene).GetProperty("Plan", BindingFlags.Instance | BindingFlags.NonPublic)!;
        IEnumerable<(string ID, int Orientation)> things = jobs.SelectMany(job => ((LocationPlan)plan.GetValue(job)!).Furniture)
            .SelectMany(batch => batch.Pieces).Where(thing => thing.TakesTaps).Select(thing => (thing.ID, thing.Orientation))
            .Concat(Enumerable.Range(1, 5).Select(client => ($"Client{client}", 1)));
        Assert.All(things.GroupBy(thing => (thing.ID[..^1], thing.Orientation)), alike => Assert.Single(alike.Select(thing =>
            (WorkSpots.Beside(new IsoParameters { isoID = thing.ID, orientation = thing.Orientation }),
                WorkSpots.ClientAt(thing.ID) == thing.ID[^1] - '0')).Distinct()));
    }
}
