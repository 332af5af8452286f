using System.Text;

namespace Pelmora.Client;

/// <summary>The player's whole state, told again after a lost line.</summary>
internal static class Renewed
{
    /// <summary>What only the game knows: where the player is, and catalogues that windows have fetched.</summary>
    private static readonly string[] own =
    [
        "locationID", "locationName", "locationType", "lastLocationID", "lastLocationName", "lastLocationType", "youOwner", Presence.Key,
        "needs", "Boxes", "BoxesShop", "ToyMachine", "LimitShop", "complaints", "historyComplaints",
    ];

    /// <summary>All that the state says of the player, however it is written: numbers come as texts, too.</summary>
    public static string Facts()
    {
        var facts = new StringBuilder();
        Tell(State, own);
        return facts.ToString();

        void Tell(Json value, string[] except)
        {
            facts.Append('{');
            if (value.IsObject)
            {
                foreach (string name in value.Names.Except(except).Order(StringComparer.Ordinal))
                {
                    facts.Append(name);
                    Tell(value[name], []);
                }
            }
            else if (value.IsArray)
            {
                foreach (Json element in value)
                {
                    Tell(element, []);
                }
            }
            else
            {
                facts.Append(value.IsNull ? "" : value.Text);
            }

            facts.Append('}');
        }
    }

    /// <summary>Takes the state over where the player is.</summary>
    public static void TakeOver(Json state)
    {
        foreach (string name in State.Names.Where(name => !state.Has(name) || own.Contains(name)))
        {
            state[name] = State[name];
        }

        string known = Facts();
        State.Become(state);
        CoveringOrder.LayUnlaid();
        if (Facts() != known)
        {
            GUIManager.instance?.diamonds = State.TextOf("diamonds");
            GUIManager.instance?.goldCoins = State.TextOf("goldCoins");
            Awaited.Tell();
        }
    }
}
