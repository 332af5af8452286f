namespace Pelmora.LocalWorld;

/// <summary>One of somebody's pets. It is a part of their account, so it isn't kept for a later command.</summary>
internal sealed class Pet(Account owner, string index, JsonObject record)
{
    /// <summary>Its key among its owner's pets.</summary>
    public string Index => index;

    /// <inheritdoc cref="Pets.IsoId"/>
    public string IsoId => Pets.IsoId(owner, index);

    public string Nickname
    {
        get => record.Text("nickname");
        set => record["nickname"] = value;
    }

    public JsonObject Look
    {
        get => record.Section("look");
        set => record["look"] = value;
    }

    /// <summary>It comes along when its owner goes out.</summary>
    public bool IsWalking
    {
        get => record.Text("isWalking") == "y";
        set => record["isWalking"] = Sign(value);
    }

    public bool IsClean => Status.Text("isWalked") != "y" && Status.Number("walkingCount") == 0;

    public bool IsWell => Status.Text("isSick") != "y" && Status.Number("sickCount") == 0;

    private JsonObject Status => record.Section("status");

    /// <summary>All that is known of it, for a message.</summary>
    public JsonNode Copy() => record.DeepClone();

    /// <summary>The "level" of a trick, and the "time" until which the pet rests from learning it.</summary>
    public JsonObject Skill(string trick) => record.Section("skills").Section(trick);

    /// <summary>It has gone out with its owner.</summary>
    public void GoOut() => Status["isWalked"] = "y";

    public void Wash()
    {
        (Status["isWalked"], Status["walkingCount"]) = ("n", 0);
        Look.Remove("Dirt");
    }

    public void Cure() => (Status["isSick"], Status["sickCount"]) = ("n", 0);

    /// <summary>
    /// Takes over what the owner's client tells: "isShowed", "isWalking", the room ("inRoom") or the "status". Answers with what holds now.
    /// </summary>
    public JsonNode? Take(string member, JsonNode? value)
    {
        switch (member)
        {
            case "status":
                TakeStatus(value as JsonObject);
                break;
            case "inRoom":
                record[member] = Math.Clamp(value.Number() ?? 0, 0, owner.Rooms.Count - 1);
                break;
            default:
                record[member] = Sign(value.Text() == "y");
                break;
        }

        return record[member].Copy();
    }

    /// <summary>Clients count the walks, but only upwards: it takes soap to get clean and a pill to get well.</summary>
    private void TakeStatus(JsonObject? told)
    {
        Status["isWalked"] = Sign(told.Text("isWalked") == "y");
        Status["isSick"] = Sign(told.Text("isSick") == "y" || Status.Text("isSick") == "y");
        foreach (string counter in new[] { "walkingCount", "sickCount" })
        {
            Status[counter] = Math.Max(Status.Number(counter), told.Whole(counter, 0, 1000) ?? 0);
        }
    }

    private static string Sign(bool isSo) => isSo ? "y" : "n";
}
