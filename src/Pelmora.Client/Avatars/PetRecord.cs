namespace Pelmora.Client;

/// <summary>
/// What is known of a pet. <see cref="Pets"/> finds it, each time anew: the server may send the whole state again. Three walks make a
/// pet dirty, and a dirty pet gets a little sicker at every homecoming until it is washed.
/// </summary>
public sealed class PetRecord(string ownerID, string index, Json members)
{
    /// <summary>From this level on a trick is known: it needs no food and no rest.</summary>
    private const int MasteredTrick = 6;

    private const int WalksUntilDirty = 3;

    /// <summary>With more dirty homecomings than these it is sick.</summary>
    private const int MostDirtyHomecomings = 3;

    public string OwnerID => ownerID;

    /// <summary>Its key among its owner's pets.</summary>
    public string Index => index;

    /// <summary>What it is called in a place.</summary>
    public string IsoID { get; } = LocationDataManager.PetID(index, ownerID);

    public string Nickname
    {
        get => members.TextOf("nickname");
        set => members["nickname"] = value;
    }

    /// <summary>What it wears. A dirty pet wears its dirt, too, and no new clothes wash it.</summary>
    public Json Look
    {
        get
        {
            Soil();
            return PlayerState.Section(members, "look");
        }
        set
        {
            members["look"] = value;
            Soil();
        }
    }

    /// <summary>The number of the room that it lives in, from 0 on.</summary>
    public int Room
    {
        get => members.IntOf("inRoom");
        set => members["inRoom"] = Digits(value);
    }

    /// <summary>It is seen in that room.</summary>
    public bool IsShown
    {
        get => Is(members, "isShowed");
        set => members["isShowed"] = Sign(value);
    }

    /// <summary>It comes along when its owner goes out.</summary>
    public bool IsWalking
    {
        get => Is(members, "isWalking");
        set => members["isWalking"] = Sign(value);
    }

    /// <summary>Where its owner's client has sent it since it came; null for one that has only come in with its owner.</summary>
    public Json? Place
    {
        get => members.Find("place");
        set
        {
            members.Remove("place");
            if (value is not null)
            {
                members["place"] = value;
            }
        }
    }

    public bool IsDirty => Status?.IntOf("walkingCount") >= WalksUntilDirty;

    public bool IsSick => Status is { } status && Is(status, "isSick");

    /// <summary>The record of its walks and its health, as the server has it.</summary>
    public Json? Status => members.Find("status");

    /// <summary>How it is now, also when it has changed.</summary>
    public PetRecord Copy() => new(ownerID, index, members.Clone());

    /// <summary>Takes over a member that the server tells anew.</summary>
    public void Take(string member, Json value)
    {
        members[member] = value.Clone();
        Soil();
    }

    /// <summary>How far a trick is learnt.</summary>
    public int LevelOf(string trick) => members.Find("skills", trick)?.IntOf("level") ?? 0;

    public bool Masters(string trick) => LevelOf(trick) >= MasteredTrick;

    /// <summary>The seconds until it can learn on; 0 when it can.</summary>
    public long RestFrom(string trick) => Masters(trick)
        ? 0
        : Math.Max(0, (members.Find("skills", trick)?.LongOf("time") ?? 0) - GameManager.instance.m_time);

    public void Wash()
    {
        Json status = PlayerState.Section(members, "status");
        (status["isWalked"], status["walkingCount"]) = ("n", 0);
        members.Find("look")?.Remove("Dirt");
    }

    public void Cure()
    {
        Json status = PlayerState.Section(members, "status");
        (status["isSick"], status["sickCount"]) = ("n", 0);
    }

    /// <summary>Counts a walk that begins. False when it changes nothing.</summary>
    public bool GoOut()
    {
        if (!IsWalking || Status is not { } status || status.TextOf("isWalked") != "n")
        {
            return false;
        }

        status["isWalked"] = "y";
        return true;
    }

    /// <summary>Counts a homecoming. False when it changes nothing.</summary>
    public bool ComeHome()
    {
        if (Status is not { } status)
        {
            return false;
        }

        bool changed = false;
        if (!IsDirty && Is(status, "isWalked"))
        {
            status["isWalked"] = "n";
            status["walkingCount"] = status.IntOf("walkingCount") + 1;
            changed = true;
        }

        int sickness = status.IntOf("sickCount");
        if (IsDirty && sickness <= MostDirtyHomecomings)
        {
            status["sickCount"] = ++sickness;
            if (sickness > MostDirtyHomecomings)
            {
                status["isSick"] = "y";
            }

            changed = true;
        }

        return changed;
    }

    private void Soil()
    {
        if (IsDirty)
        {
            PlayerState.Section(members, "look")["Dirt"] = Json.Array(["Dirt", 0]);
        }
    }

    private static bool Is(Json members, string name) => members.TextOf(name) == "y";

    private static string Sign(bool isSo) => isSo ? "y" : "n";
}
