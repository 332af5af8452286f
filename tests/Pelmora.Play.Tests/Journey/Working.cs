using Pelmora.Client;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>A profession and its hobby.</summary>
internal sealed class Working(Journey journey) : Chapter(journey)
{
    private const string Profession = "scientist";
    private const string Handmade = "BoxHandmade";

    public void WorkAShift()
    {
        Tap("Job", Profession, "changeButton", "jobButton");
        Game.Arrive<ScientistJob>();
        Game.Until(() => JobManager.instance?.Order is not null, "asked for something");
        Look();

        JobManager shift = JobManager.instance!;
        int gold = Wallet.Gold;
        while (shift.Order is { } order)
        {
            string next = order.Ingredients.FirstOrDefault(thing => !order.Has(thing)) ?? order.ClientID;
            Tap("pin" + next);
            Game.Hurry(() => order.Has(next) || shift.Order != order, $"at {next}");
        }

        Assert.True(shift.resultSalary > 0 && shift.bonusSalary > 0, "a VIP's shift brings pay and a bonus");
        Game.Until(() => Wallet.Gold == gold + shift.resultSalary + shift.bonusSalary, "paid");
        Tap("take");
        Game.Arrive<Home>();
    }

    public void Craft()
    {
        Tap("Hobbie");
        See<Hobbie>();
        HobbyRecipe recipe = State["Hobbie"][Profession].Select((entry, index) => new HobbyRecipe(Profession, index, entry)).Last();
        foreach ((string thing, int count) in recipe.Needs)
        {
            while (Owned.CountOf(thing) < count)
            {
                BuyOne(thing, recipe);
            }
        }

        int[] left = [.. recipe.Needs.Select(need => Owned.CountOf(need.Thing) - need.Count)];
        Game.Tap("createButton", on: recipe.Name);
        See<ConfirmCreateHobbie>();
        Tap("createButton");
        Game.Until(() => Owned.HasThing(Handmade), "given what was made");
        Assert.Equal(left, recipe.Needs.Select(need => Owned.CountOf(need.Thing)));

        // To swap later: one with the witch, one with a neighbour.
        BuyOne(recipe.Needs.First().Thing, recipe);
        BuyOne(recipe.Needs.First().Thing, recipe);
        Close<Hobbie>();
        Assert.Equal(recipe.Name, Assert.Single(Unpack(Handmade)).Name);
    }

    private void BuyOne(string thing, HobbyRecipe recipe)
    {
        int had = Owned.CountOf(thing);
        Game.Tap(() => Sight.Shown(thing + "Tile", on: recipe.Name).Select(tile => tile.Find("buyIngredient")!),
            $"the button under {thing}");
        Pay();
        Assert.Equal(had + 1, Owned.CountOf(thing));
    }
}
