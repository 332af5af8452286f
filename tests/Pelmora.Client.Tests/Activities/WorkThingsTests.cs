using Pelmora.Artwork.Interface;
using Pelmora.Artwork.Rooms;
using Xunit;

namespace Pelmora.Client.Tests.Activities;

public sealed class WorkThingsTests
{
    /// <summary>What a recipe names must lie on the tables as the card and the pin show it, or nobody finds it.</summary>
    [Fact]
    public void A_thing_to_fetch_looks_like_its_icon()
    {
        IReadOnlyList<SpriteRecipe> icons = SpriteTable.Load("sheets/").Find("GUIElements/GUIJob")!;
        JobScene[] jobs = [new BusinessmanJob(), new CookJob(), new FloristJob(), new MusicianJob(), new ScientistJob()];
        Placement[] things = [.. jobs.SelectMany(job => job.WorkThings).SelectMany(things => things)];
        Assert.NotEmpty(things);

        // The water cooler and the computer stand there as furniture.
        Assert.All(things.Where(thing => thing.Kind is "Vase" or "IngredientsJob"), thing => Assert.Equal(
            icons.Single(icon => icon.Name == thing.ID + ".png").Layers[0].Words[0],
            FurnitureList.Find(thing.Kind, thing.Name).Label.Split(',')[0]));
    }
}
