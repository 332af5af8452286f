namespace Pelmora.Client;

/// <summary>The currencies of the seasonal events.</summary>
internal static class EventValute
{
    public static void Register(CommandTable data)
    {
        data.Now("successedGetEventValute", message =>
        {
            Take(message, ("count", "countValute"), ("takeTime", "takeTime"), ("valuteTwo", "valuteTwo"));
            State["collectedNYEvent"] = message["collected"];
        });
        data.Now("successedGetEventValuteTwo",
            message => Take(message, ("valuteTwo", "valuteTwo"), ("takeTimeValuteTwo", "takeTimeValuteTwo")));
        foreach (string exchange in (string[])
            ["successedGetAvailableEventValute", "successedGetEventValuteAutumn", "successedGetEventValuteEaster"])
        {
            data.Now(exchange, message =>
            {
                Take(message, ("count", "countValute"));
                PlayerState.Copy(message, "thingsInventoryUnity");
                PlayerState.CopyIfThere(message, "availableExchangeValute", "availableAutumnValute");
            });
        }

        data.Now("successedGetEventValuteNewYear", message =>
        {
            Take(message, ("valuteTwo", "valuteTwo"));
            PlayerState.Copy(message, "thingsInventoryUnity");
        });
        data.Now("successfulPurchaseEventValute", message =>
        {
            Rewards.Take(message);
            Json valute = PlayerState.Section("eventValute");
            valute["count"] = message["eventValute"].Text;
            valute["valuteTwo"] = message["valuteTwo"].Text;
        });
        data.Now("successedGetEventValuteScared", message =>
        {
            Take(message, ("valuteTwo", "valuteTwo"));
            PlayerState.Copy(message, "scared");
            PiecesManager.Burst("Ghost.png", 5, message["scaredID"].Text, "HalloweenGUI", 0.7f);
        });
    }

    private static void Take(Json message, params ReadOnlySpan<(string Key, string Member)> members)
    {
        Json valute = PlayerState.Section("eventValute");
        foreach ((string key, string member) in members)
        {
            valute[key] = message[member];
        }
    }
}
