using System.Globalization;
using System.Text.Json;

namespace Pelmora.LocalWorld;

/// <summary>
/// One player's lasting belongings. <see cref="State"/> holds what the player's client is told, under the names that it uses;
/// <see cref="Own"/> what only the world knows.
/// </summary>
internal sealed class Account(string id, JsonObject state, JsonObject own)
{
    /// <summary>What messages know by another name than the state does.</summary>
    private static readonly Dictionary<string, string> places = new(StringComparer.Ordinal)
    {
        ["countValute"] = "eventValute/count", ["eventValute"] = "eventValute/count", ["valuteTwo"] = "eventValute/valuteTwo",
        ["takeTime"] = "eventValute/takeTime", ["takeTimeValuteTwo"] = "eventValute/takeTimeValuteTwo",
        ["collected"] = "collectedNYEvent", ["resources"] = "matchThree", ["updateBuyedPetsClothes"] = "buyedPetsClothes",
    };

    /// <summary>Under this name it keeps when the newest of what a message tells whole was written, such as a room or a look.</summary>
    public const string Written = "writtenAt";

    /// <summary>In bytes: more than fifty rooms full of furniture, five hundred friends and all that is for sale.</summary>
    public const int Largest = 4 << 20;

    public string Id { get; } = id;

    public JsonObject State => Touch(state);

    public JsonObject Own => Touch(own);

    /// <summary>
    /// Somebody has asked for <see cref="State"/> or <see cref="Own"/> and may have changed it. The world looks when the command is done,
    /// and saves what has changed. So a command must not keep a part of them for later: a later command asks again.
    /// </summary>
    public bool IsTouched { get; set; }

    /// <summary>For what is read all the time or of everybody, since it doesn't touch the account.</summary>
    public MemberReader StateReader => new(state);

    /// <inheritdoc cref="StateReader"/>
    public MemberReader OwnReader => new(own);

    /// <summary>The account as it was last written into its file.</summary>
    public byte[] Saved { get; set; } = [];

    /// <summary>What a neighbour wears for an occasion, over the look in the state. It isn't kept.</summary>
    public JsonObject? Costume { private get; set; }

    public string Nickname => state.Text("nickname");

    /// <summary>A client plays in the language of its machine until another is chosen.</summary>
    public string Language => state.Text("language") is { Length: > 0 } chosen ? chosen : MachineLanguage;

    public string MachineLanguage { private get; set; } = "";

    public string Gender => state.Text("gender");

    /// <summary>Has made a character.</summary>
    public bool IsReady => state.ContainsKey("look");

    /// <summary>Of the world's time, for whoever plays this account. It isn't kept.</summary>
    public Allowance Allowance { get; } = new();

    /// <summary>What would make it larger is refused: it is written out whole with every change, and all others wait meanwhile.</summary>
    public bool IsFull => !HasRoomFor(1);

    public long Diamonds
    {
        get => state.Number("diamonds");
        set => State["diamonds"] = Digits(value);
    }

    public long GoldCoins
    {
        get => state.Number("goldCoins");
        set => State["goldCoins"] = Digits(value);
    }

    /// <summary>The rooms of the player's home by their numbers, from "0" on.</summary>
    public JsonObject Rooms => State.Section("interiorUnity");

    /// <summary>
    /// Went to work, and hasn't been paid for it. The client plays a shift on its own, also through a lost connection, and tells of it when
    /// the player may have left already.
    /// </summary>
    public bool HasWorkToDo
    {
        get => own.ContainsKey("inShift");
        set
        {
            if (value)
            {
                Own["inShift"] = 1;
            }
            else
            {
                Own.Remove("inShift");
            }
        }
    }

    /// <summary>
    /// Notes when something that a message tells whole was written. False if something newer has come before it: over the other connection, or
    /// from another game of this player.
    /// </summary>
    public bool TryRenew(string thing, JsonObject message, long now)
    {
        JsonObject times = Own.Section(Written);
        (long newest, long written) = (times.Number(thing), Math.Min(now, message.Number("requestTime", now)));

        // What seems to come from the future was written before the clock was set back.
        bool isNewer = written >= newest || newest > now;
        times[thing] = isNewer ? written : newest;
        return isNewer;
    }

    public bool HasRoomFor(int bytes) => Saved.Length + bytes <= Largest;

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
        return true;
    }

    /// <summary>Adds members of the state to a message, as they are now.</summary>
    public JsonObject CopyInto(JsonObject message, params ReadOnlySpan<string> members)
    {
        foreach (string member in members)
        {
            message[member] = Find(member).Copy();
        }

        return message;
    }

    /// <summary>
    /// A message to be told later. What it says of this state is only named, by null or, if it travels as text, by an empty one: so it is
    /// small, and tells later how that is by then.
    /// </summary>
    public JsonObject Shorten(JsonObject message) => new(message.Select(member => KeyValuePair.Create(member.Key, Find(member.Key) switch
    {
        { } known when JsonNode.DeepEquals(known, member.Value) => null,
        JsonObject known when member.Value.Text() == Json.Write(known) => "",
        _ => member.Value.Copy(),
    })));

    /// <summary>The same message as it reads now.</summary>
    public JsonObject Complete(JsonObject message) => new(message.Select(member => KeyValuePair.Create(member.Key, member.Value switch
    {
        null => Find(member.Key).Copy(),
        JsonValue text when text.Text().Length == 0 && Find(member.Key) is JsonObject known => Json.Write(known),
        { } other => other.Copy(),
    })));

    /// <summary>False for news of what is otherwise by now: a friendship, a partner, an effect, or a request that was answered.</summary>
    public bool IsStillTrue(JsonObject news) => news.Text("command") switch
    {
        "friendWasAdded" or "relationshipUpped" => state.Object("friendsList")?.ContainsKey(news.Text("friendID")) == true,
        "friendIsGone" => state.Object("friendsList")?.ContainsKey(news.Text("friendID")) != true,
        "successEffect" => state.Object("effects")?.ContainsKey(news.Text("effect")) == true,
        "requestCons" => state.Object("requestCons")?.ContainsKey(news.Text("userID")) == true,
        "successfullEngagement" or "successfullWedding" => (state.Member("wedding") as JsonArray)?.FirstOrDefault().Text() == news.Text("friendID"),
        _ => true,
    };

    public bool IsVip(long now) => state.Number("vip") > now;

    /// <summary>A look travels as JSON text.</summary>
    public string LookText => Json.Write(Costume ?? state.Object("look") ?? []);

    public void WriteTo(Utf8JsonWriter writer)
    {
        writer.WriteStartObject();
        writer.WritePropertyName("state");
        state.WriteTo(writer);
        writer.WritePropertyName("own");
        own.WriteTo(writer);
        writer.WriteEndObject();
    }

    private JsonNode? Find(string member) =>
        places.GetValueOrDefault(member, member).Split('/').Aggregate((JsonNode?)state, (node, name) => (node as JsonObject).Member(name));

    private JsonObject Touch(JsonObject part)
    {
        IsTouched = true;
        return part;
    }

    /// <summary>Balances travel as texts.</summary>
    private static string Digits(long value) => value.ToString(CultureInfo.InvariantCulture);
}
