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

    /// <summary>Set by whoever changes the account; the world saves it before it answers.</summary>
    public bool Changed { get; set; }

    public string Nickname => State.Text("nickname");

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

    public bool IsVip(long now) => State.Number("vip") > now;

    /// <summary>A look travels as JSON text.</summary>
    public string LookText => Json.Write(State.Section("look"));

    /// <summary>Balances travel as texts.</summary>
    private static string Digits(long value) => value.ToString(CultureInfo.InvariantCulture);
}
