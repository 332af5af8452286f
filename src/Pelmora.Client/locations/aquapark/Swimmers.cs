namespace Pelmora.Client;

/// <summary>Lets those who are in the pool swim, with their rings on, and keeps track of who has which ring.</summary>
internal sealed class Swimmers : Component
{
    private const string Swimming = "swimmingLay";
    private const string Category = "SwimmingCircle";
    private const string RingKey = "swimmingCircle";

    private static readonly CellRange[] water = [CellRange.Open(215, 243, 303, 341), CellRange.Open(263, 221, 295, 264)];

    /// <summary>By player: the putting on of a ring.</summary>
    private readonly Dictionary<string, Routine> ringRoutines = new(StringComparer.Ordinal);

    /// <summary>Those who may have another ring now.</summary>
    private readonly HashSet<string> changed = new(StringComparer.Ordinal);

    private IsoEngine isoEngine = null!;

    private static Json State => GameManager.initializationData;

    protected override void Created()
    {
        isoEngine = Object.Get<IsoEngine>()!;
        SocketMultiplayer.instance?.onMessage.Add(onMessage);
        SocketDataCommunication.instance?.onMessage.Add(onMessage);
    }

    protected override void Destroyed()
    {
        SocketMultiplayer.instance?.onMessage.Remove(onMessage);
        SocketDataCommunication.instance?.onMessage.Remove(onMessage);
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

    private static string[] RingOf(string id) =>
        (id == GameManager.user_id ? State.Find(RingKey) : State.Find("locationData", RingKey, id)) is { IsArray: true, Count: >= 2 } ring
            ? [ring[0].Text, ring[1].Text]
            : ["GenM_GenF_SwimmingCircleLay1", "808080"];

    private void Follow(Player player, bool isInWater)
    {
        bool swims = player.walkAnimation == Swimming;

        // A change of clothes takes the ring off, whenever it comes.
        if (isInWater && (changed.Remove(player.isoID) || !swims || !player.m_clothes.ContainsKey(Category)))
        {
            StopRing(player.isoID);
            player.walkAnimation = player.stayAnimation = Swimming;
            player.denyMenuClick = true;
            player.play(Swimming, true);
            ringRoutines[player.isoID] = StartRoutine(player.Wear(new Look { [Category] = RingOf(player.isoID) }, false, true));
        }
        else if (!isInWater && swims)
        {
            StopRing(player.isoID);
            (player.walkAnimation, player.stayAnimation) = ("walk", "stay");
            player.denyMenuClick = false;
            player.play("stay", true);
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

    private void onMessage(string text)
    {
        if (!Json.TryParse(text, out Json? message) || !message.IsObject)
        {
            return;
        }

        Json? ring = message.Find(RingKey)?.Clone();
        switch (message.TextOf("command"))
        {
            case "successfullSavedLook" or "successfullyChangedGender":
            case "successfulPurchase" when message.Has("updateBuyedClothes"):
                if (ring is not null)
                {
                    State[RingKey] = ring;
                }

                changed.Add(GameManager.user_id);
                break;
            case "newPlayerLook":
                if (ring is not null && State.Find("locationData") is { IsObject: true } present)
                {
                    PlayerState.Part(present, RingKey)[message.TextOf("userID")] = ring;
                }

                changed.Add(message.TextOf("userID"));
                break;
            case "userDisonnected":
                StopRing(message.TextOf("id"));
                changed.Remove(message.TextOf("id"));
                break;
        }
    }
}
