using System.Globalization;
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>
/// One player's lasting belongings. <see cref="State"/> holds what the player's client is told, under the names that it uses;
/// <see cref="Own"/> what only the world knows.
/// </summary>
internal sealed class Account(string id, JsonObject state, JsonObject own)
{
    public string Id { get; } = id;

    public JsonObject State { get; } = state;

    public JsonObject Own { get; } = own;

    /// <summary>Set by whoever changes the account; the world saves it once the command is done.</summary>
    public bool Changed { get; set; }

    public string Nickname => State.Text("nickname");

    /// <summary>A client plays in the language of its machine until another is chosen.</summary>
    public string Language => State.Text("language") is { Length: > 0 } chosen ? chosen : MachineLanguage;

    public string MachineLanguage { private get; set; } = "";

    public string Gender => State.Text("gender");

    /// <summary>Has made a character.</summary>
    public bool IsReady => State.ContainsKey("look");

    public long Diamonds
    {
        get => State.Number("diamonds");
        set => State["diamonds"] = Digits(value);
    }

    public long GoldCoins
    {
        get => State.Number("goldCoins");
        set => State["goldCoins"] = Digits(value);
    }

    /// <summary>Went to work, and has neither been paid nor gone elsewhere. The client plays a shift on its own, also through a lost connection.</summary>
    public bool HasWorkToDo
    {
        get => Own.ContainsKey("inShift");
        set => Changed |= value ? Own.TryAdd("inShift", 1) : Own.Remove("inShift");
    }

    /// <summary>Pays, if there is enough; "D" are diamonds, anything else gold coins.</summary>
    public bool Pay(string currency, long price) => currency == "D" ? Pay(0, price) : Pay(price, 0);

    public bool Pay(long goldCoins, long diamonds)
    {
        if (goldCoins < 0 || diamonds < 0 || GoldCoins < goldCoins || Diamonds < diamonds)
        {
            return false;
        }

        GoldCoins -= goldCoins;
        Diamonds -= diamonds;
        Changed = true;
        return true;
    }

    /// <summary>Adds members of the state to a message, as they are now.</summary>
    public JsonObject CopyInto(JsonObject message, params ReadOnlySpan<string> members)
    {
        foreach (string member in members)
        {
            message[member] = State[member].Copy();
        }

        return message;
    }

    public bool IsVip(long now) => State.Number("vip") > now;

    /// <summary>A look travels as JSON text.</summary>
    public string LookText => Json.Write(State.Section("look"));

    /// <summary>Balances travel as texts.</summary>
    private static string Digits(long value) => value.ToString(CultureInfo.InvariantCulture);
}
