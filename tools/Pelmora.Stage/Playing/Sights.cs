using static Pelmora.Client.Shorthand;

namespace Pelmora.Stage;

/// <summary>What a player sees, in words, so that it can be compared with what others see.</summary>
internal static class Sights
{
    private static readonly string[] card =
        ["look", "vip", "wedding", "status", "likes", "profileBkg", "denyToInteractive", "swimmingCircle", "subscriptions"];

    private static string Own => GameManager.user_id;

    private static IsoEngine Ground => GameManager.instance.isoEngine!;

    /// <summary>What this player can see and be told of everybody, a line each: "whom or what|which side of it|how it is".</summary>
    public static IEnumerable<string> All()
    {
        int room = RoomManager.instance is null ? 0 : RoomManager.currentRoom;
        foreach (string id in Presence.IDs)
        {
            bool isOwn = id == Own;
            yield return $"{id}|name|{(isOwn ? $"{Me.Nickname} {Me.Gender}" : $"{Presence.Nickname(id)} {Presence.Gender(id)}")}";
            yield return $"{id}|room|{(isOwn ? $"{room}" : Presence.Find("localRoom", id)?.Text)}";
            foreach (string fact in card.Where(fact => !isOwn || fact != "subscriptions"))
            {
                Json? told = isOwn ? State.Find(fact) : Presence.Find(fact, id);
                bool isCouple = fact == "wedding" && told is { Count: > 1 };
                yield return $"{id}|{fact}|{(isCouple ? $"{told![0].Text} {told[1].Text}" : told?.Write())}";
            }

            if (!isOwn)
            {
                yield return $"{Sorted([id, Own])}|friends|{(Friend.Is(id) ? Friend.LevelOf(id) : "no")}";
            }
        }

        // Whether the host has mail is nobody else's business, and doors open and close by themselves.
        foreach (IsoParameters p in Ground.getIsoParemetersList().Where(static p => p.isoTag is not ("Mailbox" or "MailboxFull" or "Door")))
        {
            // Bodies and furniture are seen only by those who are in the same room.
            string whom = $"{room}:{p.isoID}";
            string depth = p.calculateRenderDepth ? "" : " in front";
            yield return $"{whom}|place|{p.isoName} {p.isoPointX},{p.isoPointY} {p.orientation}{depth}";
            if (p.Object.Get<Character>() is { } body && p.isoTag is "Player" or "Pet")
            {
                yield return $"{whom}|movement|{body.animState}{(p.Object.IsActive ? "" : " unseen")}";
                yield return $"{whom}|clothes|{Clothes(body)}";
                yield return $"{whom}|state|{Describe(body)}";
                if (body is Player avatar)
                {
                    yield return $"{whom}|plate|{Plate(avatar)}";
                }
            }
            else if (Ground.getFurnitureController(p.isoID) is { } piece)
            {
                // The stars mark what serves the own profession.
                IEnumerable<string> parts =
                    from part in piece.spriteRendererDict where part.Value.Enabled && part.Key != "GetSkill" select part.Key;
                yield return $"{whom}|parts|{Sorted(parts)}";
            }
        }
    }

    /// <summary>What somebody wears, with its colours.</summary>
    public static string Clothes(Character body) =>
        Sorted(body.m_clothes.Select(static worn => $"{worn.Key}={string.Join(':', worn.Value)}"));

    private static string Sorted(IEnumerable<string> words) => string.Join(' ', words.Order(StringComparer.Ordinal));

    /// <summary>What a tap on somebody shows. Nobody sees their own plate, so the state has to say what is on it.</summary>
    private static string Plate(Player avatar) => avatar.isoID == Own
        ? $"{Me.Nickname} {Vip.End} {State.Has("active_simple_sub") || State.Find("subscriptions")?.Count > 0}"
        : $"{avatar.nickname} {avatar.vip} {avatar.subscription.Count > 0}";

    private static string Describe(Character body) => body switch
    {
        Player avatar => $"{avatar.gender} {avatar.effect} {avatar.Object.LocalScale.X:0.00} {avatar.denyMenuClick} "
            + $"{avatar.walkAnimation} {avatar.stayAnimation}",
        AnthroPet pet => $"{pet.nickname} dirty {pet.dirty} sick {pet.sick}",
        _ => "",
    };
}
