using Pelmora.LocalWorld.Catalogues;

namespace Pelmora.LocalWorld;

/// <summary>What somebody has who comes into the world for the first time.</summary>
internal static class NewPlayers
{
    private static readonly string[] names = ["Robin", "Charlie", "Sasha", "Alex", "Kim", "Jules"];

    /// <summary>A home and all else but a character. Homes of other styles have other walls, floors and furniture.</summary>
    public static JsonObject Blank(int style = 0, string language = "en")
    {
        var newcomer = new Account("", (JsonObject)Rules.NewPlayer.DeepClone(), []);
        StarterHome.Furnish(newcomer, style);
        if (style == 0)
        {
            // Nobody moves in alone.
            Pets.Add(newcomer, "PetSkin7", PetFiles.FirstPet(language));
        }

        return newcomer.State;
    }

    /// <summary>Somebody who can go straight home, with money to try the shops. The number tells several on one machine apart.</summary>
    public static JsonObject Ready(int number, string language = "en")
    {
        JsonObject state = Blank(language: language);
        string gender = number % 2 == 0 ? "GenF" : "GenM";
        state["nickname"] = names[number % names.Length];
        state["gender"] = gender;
        (state["goldCoins"], state["diamonds"]) = ("2000", "100");
        Looks.StartWith(new Account("", state, []), Looks.Default(gender));
        return state;
    }
}
