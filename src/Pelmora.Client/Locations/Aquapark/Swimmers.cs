/*
 * Compares the cell of each player on the grid with the pool on every update, and switches between
 * swimming and walking when the two disagree. The player's own walkAnimation is the record of who
 * swims, so no second list has to be kept in step. Messages dress nobody themselves: they store
 * the ring and put the ID into changed, and Follow acts on that at an update that finds the player
 * in the water.
 */
namespace Pelmora.Client;

/// <summary>Lets those who are in the pool swim, with their rings on, and keeps track of who has which ring.</summary>
internal sealed class Swimmers : Component
{
    private const string Swimming = "swimmingLay";
    private const string Category = "SwimmingCircle";
    private const string RingKey = "swimmingCircle";

    /// <summary>
    /// Contains counts both corners in and ignores IsWalkable, so Open only supplies corners here.
    /// The ranges overlap at x 263 to 295, y 243 to 264, which leaves no dry gap between them.
    /// </summary>
    private static readonly CellRange[] water = [CellRange.Open(215, 243, 303, 341), CellRange.Open(263, 221, 295, 264)];

    /// <summary>By player: the putting on of a ring.</summary>
    private readonly Dictionary<string, Routine> ringRoutines = new(StringComparer.Ordinal);

    /// <summary>Those who may have another ring now.</summary>
    private readonly HashSet<string> changed = new(StringComparer.Ordinal);

    private IsoEngine isoEngine = null!;

    protected override void Created()
    {
        isoEngine = Object.Get<IsoEngine>()!;
        Hear("successfullSavedLook", TakeOwnRing);
        Hear("successfullyChangedGender", TakeOwnRing);
        Hear("successfulPurchase", TakeBoughtRing);
        Hear("newPlayerLook", TakeRing);
        Hear("userDisonnected", Forget);
    }

    protected override void Update()
    {
        IReadOnlyList<IsoParameters> all = isoEngine.getIsoParemetersList();
        for (int i = 0; i < all.Count; i++)
        {
            if (all[i] is { isoTag: "Player" } at && at.Object.Get<Player>() is { } player)
            {
                Follow(player, IsWater(at.isoPointX, at.isoPointY));
            }
        }
    }

    private static bool IsWater(int x, int y) => water[0].Contains(x, y) || water[1].Contains(x, y);

    /// <summary>
    /// A ring needs at least two entries; a missing or shorter list gives the default pair.
    /// </summary>
    private static string[] RingOf(string id) =>
        (id == GameManager.user_id ? State.Find(RingKey) : Presence.Find(RingKey, id)) is { IsArray: true, Count: >= 2 } ring
            ? [ring[0].Text, ring[1].Text]
            : ["GenM_GenF_SwimmingCircleLay1", "808080"];

    private void Follow(Player player, bool isInWater)
    {
        // A mark in changed is used up only in the water, so one set on land waits until the
        // player goes in.
        bool swims = player.walkAnimation == Swimming;

        // A change of clothes takes the ring off, whenever it comes.
        if (isInWater && (changed.Remove(player.isoID) || !swims || !player.m_clothes.ContainsKey(Category)))
        {
            // The earlier routine must end before its entry is overwritten, or nothing could stop
            // it any more.
            StopRing(player.isoID);
            player.walkAnimation = player.stayAnimation = Swimming;
            player.denyMenuClick = true;
            player.play(Swimming, true);
            ringRoutines[player.isoID] = StartRoutine(player.Wear(new Look { [Category] = RingOf(player.isoID) }, false, true));
        }
        else if (!isInWater && swims)
        {
            // Comes before removeClothes, or a dressing still under way could put the ring back
            // on.
            StopRing(player.isoID);
            (player.walkAnimation, player.stayAnimation) = ("walk", "stay");
            player.denyMenuClick = false;
            // Another animation that is already playing is left alone.
            if (player.animState == Swimming)
            {
                player.play("stay", true);
            }

            player.removeClothes(Category, true);
        }
    }

    private void StopRing(string id)
    {
        if (ringRoutines.Remove(id, out Routine? routine))
        {
            routine.Stop();
        }
    }

    private void Hear(string command, Action<Json> answer)
    {
        this.OnMultiplayer(command, answer);
        this.OnData(command, answer);
    }

    /// <summary>
    /// A message without a ring keeps the stored one but still marks the player, who has to be
    /// dressed again.
    /// </summary>
    private void TakeOwnRing(Json message)
    {
        if (message.Find(RingKey) is { } ring)
        {
            State[RingKey] = ring.Clone();
        }

        changed.Add(GameManager.user_id);
    }

    private void TakeBoughtRing(Json message)
    {
        if (message.Has("updateBuyedClothes"))
        {
            TakeOwnRing(message);
        }
    }

    private void TakeRing(Json message)
    {
        if (message.Find(RingKey) is { } ring && Presence.Data is { IsObject: true } present)
        {
            PlayerState.Section(present, RingKey)[message.TextOf("userID")] = ring.Clone();
        }

        changed.Add(message.TextOf("userID"));
    }

    private void Forget(Json message)
    {
        StopRing(message.TextOf("id"));
        changed.Remove(message.TextOf("id"));
    }
}
