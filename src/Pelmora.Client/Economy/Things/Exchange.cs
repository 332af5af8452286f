using System.Globalization;

namespace Pelmora.Client;

/// <summary>
/// Trade window: one side of a trade. Both players put things up and tick; three seconds after the second tick each side tells the
/// server what it gives and gets.
/// </summary>
public sealed class Exchange : GameWindow
{
    public string receiverID = "";
    public string receiverName = "";

    internal const int Slots = 8;
    private const int Countdown = 3;
    private const double TimeoutSeconds = 5;

    private static readonly Lettering words = new(26) { Shadow = new Color(0, 0.1961f, 0.2925f), Fits = true };
    private static readonly Lettering heading = words with { Size = 23, Color = new Color(0.0236f, 0.6803f, 1) };

    private readonly Bundle offer = new(mostKinds: Slots);
    private Json thingsForReceive = Json.Object();
    private bool checkBoxOne;
    private bool checkBoxTwo;
    private bool isSettled;
    private Routine? countdown;
    private ThingGrid grid = null!;
    private SceneObject sendContainer = null!;
    private SceneObject? receiveContainer;
    private TickBox ownTick = null!;
    private Image? partnersTick;
    private Label timerText = null!;

    private static Exchange? Present => GameManager.instance.windowsGUI.Get<Exchange>();

    public static bool IsWith(string userID) => Present?.receiverID == userID;

    /// <summary>Opens a trade. Nobody trades with two at once: the one before is called off.</summary>
    public static void Begin(string userID, string nickname)
    {
        if (!IsWith(userID))
        {
            Present?.close();
            GUIManager.Open<Exchange>(window => (window.receiverID, window.receiverName) = (userID, nickname));
        }
    }

    /// <summary>Whoever closes the window, also while it loads, calls the trade off.</summary>
    public override void close()
    {
        if (!isSettled)
        {
            SocketMultiplayer.Send("denyExchange", ("userID", receiverID));
        }

        isSettled = true;
        base.close();
    }

    public void clickThingForSend(string thing) => Change(thing, offer.Add(thing));

    public void clickThingForSendCancel(string thing) => Change(thing, offer.TakeBack(thing));

    protected override void Created()
    {
        base.Created();

        // The partner's window may stand before this one does.
        FromPartner("denyExchange", "userID", CalledOff);
        FromPartner("setPreviewsForExchange", "fromUserID", TakeOffer);
        FromPartner("setCheckBoxExchange", "fromUserID", message => SetPartnersTick(message.TextOf("status") == "On"));

        // Whoever's line was lost comes back, and neither knows what the other has changed meanwhile.
        SocketMultiplayer.instance.onClose.Add(this, Interrupt);
        OnMultiplayer("successfullyConnectedToRoom", _ => ShowOffer());
        OnMultiplayer("successfullyConnectedToLocation", _ => ShowOffer());
        OnMultiplayer("userConnected", message =>
        {
            if (message.Find("locationData", "id")?.Has(receiverID) == true)
            {
                ShowOffer();
            }
        });
    }

    protected override IEnumerator Build()
    {
        bool HasPartner() => receiverID.Length > 0 || receiverName.Length > 0;
        if (!HasPartner())
        {
            yield return Wait.Until(HasPartner, TimeoutSeconds);
        }

        if (receiverID.Length == 0 || receiverName.Length == 0)
        {
            Leave();
            yield break;
        }

        yield return LoadThings();
        yield return Panel("ExchangeWindow");
        LayOutGoods();
        LayOutAgreement();
    }

    /// <summary>Thing to count, each count a whole number above 0.</summary>
    private static bool IsOffer(Json things) => things.IsObject && things.Names.All(thing =>
        int.TryParse(things.TextOf(thing), NumberStyles.None, CultureInfo.InvariantCulture, out int count) && count > 0);

    private void LayOutGoods()
    {
        Title(T("Exchange"), at: (31, 590), size: 32);
        Label(T("Send"), at: (371, 578), size: (150, 40), heading, name: "sendText");
        Label(T("Receive"), at: (546, 578), size: (150, 40), heading, name: "receiveText");
        Cross(at: (671, 155));
        grid = new ThingGrid(goPanel!, at: (39, 248), LeftOver, (thing, cell) => cell.OnTap(() => clickThingForSend(thing)));
        grid.Pages.Object.LocalScale = new Vector2(0.8f);
        Image hint = Note(T("NoThings"), at: (52, 326), size: (258, 128), new Lettering(19, Ink.Cocoa));
        grid.Pages.Arrows(Arrow((158, 534), Pointing.Up, name: "upButton"), Arrow((158, 212), Pointing.Down, name: "downButton"))
            .WhenEmpty(hint)
            .Show(offer.Stock);
        sendContainer = Holder((375, -104), Corner.TopLeft, name: "sendContainer");
        receiveContainer = Holder((550, -104), Corner.TopLeft, name: "receiveContainer");
        FillSlots(sendContainer, offer.Picked, clickThingForSendCancel);
        FillSlots(receiveContainer, thingsForReceive);
    }

    private void LayOutAgreement()
    {
        ownTick = Tick(false, at: (193, 76), box => setCheckBoxOne(box.IsOn), name: "checkOneSender");
        Label(T("I agree to the exchange"), at: (239, 71), size: (299, 50), words, name: "agreeOneText");
        Label($"{receiverName} {T("agree to the exchange")}", at: (239, 143), size: (299, 50), words, name: "agreeTwoText");
        timerText = Label("", at: (185, 18), size: (357, 44), words with { Size = 23 }, name: "timerText");
        partnersTick = Picture("CheckBoxOff.png", at: (193, 153), name: "checkTwoSender");
        SetPartnersTick(checkBoxTwo);
    }

    private string LeftOver(string thing) => Digits(offer.InStock(thing) - offer.CountOf(thing));

    private void FillSlots(SceneObject list, Json things, Action<string>? tap = null)
    {
        list.DestroyChildren();
        Sprite? slot = Art("BkgEmptyExchange.png");
        Vector2 step = (slot?.Size ?? default) + new Vector2(2);
        for (int i = 0; i < Math.Max(Slots, things.Count); i++)
        {
            Pair at = (i % 2 * step.X, -(i / 2) * step.Y);
            if (i >= things.Count)
            {
                list.Picture(slot, at, Corner.TopLeft, "emptySlot");
                continue;
            }

            string thing = things.NameAt(i);
            Image cell = list.ThingCell(thing, things.IntOf(thing), at, Corner.TopLeft, slot);
            if (tap is not null)
            {
                cell.OnTap(() => tap(thing));
            }
        }
    }

    /// <summary>Every tap on a thing takes the own tick off, also one that changes nothing.</summary>
    private void Change(string thing, bool hasChanged)
    {
        if (hasChanged)
        {
            grid.Recount(thing);
            FillSlots(sendContainer, offer.Picked, clickThingForSendCancel);
            ShowOffer();
        }
        else
        {
            setCheckBoxOne(false);
        }
    }

    /// <summary>Whatever the partner is shown anew is to be agreed on anew.</summary>
    private void ShowOffer()
    {
        SocketMultiplayer.Send("sendPreviewsForExchange", ("forUserID", receiverID), ("things", offer.Picked));
        setCheckBoxOne(false);
    }

    private void setCheckBoxOne(bool isOn)
    {
        if (isOn != checkBoxOne)
        {
            ownTick.IsOn = checkBoxOne = isOn;
            checkCheckBoxes();
            SocketMultiplayer.Send("setCheckBoxExchange", ("status", isOn ? "On" : "Off"), ("forUserID", receiverID));
        }
    }

    private void SetPartnersTick(bool isOn)
    {
        checkBoxTwo = isOn;
        if (partnersTick is not null)
        {
            partnersTick.Sprite = Art(isOn ? "CheckBoxOn.png" : "CheckBoxOff.png");
            checkCheckBoxes();
        }
    }

    private void TakeOffer(Json message)
    {
        if (message.Find("things") is not { } things || !IsOffer(things))
        {
            return;
        }

        bool isLess = thingsForReceive.Names.Any(thing => things.IntOf(thing) < thingsForReceive.IntOf(thing));
        thingsForReceive = things;
        if (receiveContainer is not null)
        {
            FillSlots(receiveContainer, things);
        }

        // Or a partner could swap the goods in the last second.
        SetPartnersTick(false);
        if (isLess)
        {
            // The player has agreed to something better.
            setCheckBoxOne(false);
        }
    }

    private void checkCheckBoxes()
    {
        countdown?.Stop();
        timerText.Text = "";
        countdown = checkBoxOne && checkBoxTwo ? StartRoutine(startTimer()) : null;
    }

    private IEnumerator startTimer()
    {
        for (int left = Countdown; left > 0; left--)
        {
            timerText.Text = $"{T("The exchange will start in")}: {left}";
            yield return Wait.Seconds(1);
        }

        // The partner counts a little later, and can still call the trade off.
        SocketMultiplayer.Ask(
            "beginExchange", ("thingsForSend", offer.Picked), ("thingsForReceive", thingsForReceive), ("forUserID", receiverID))
            ?.Else(refusal =>
            {
                if (refusal?.TextOf("userID") == receiverID)
                {
                    TellCalledOff(refusal);
                }
            });

        Leave();
    }

    private void CalledOff(Json message)
    {
        TellCalledOff(message);
        Leave();
    }

    /// <summary>The player may have changed something when the partner had confirmed already.</summary>
    private void TellCalledOff(Json message) =>
        Notices.ShowText(message.Has("byYou") ? T("TradeIsOff") : $"{receiverName} {T("denyToExchange")}");

    private void Interrupt()
    {
        setCheckBoxOne(false);
        SetPartnersTick(false);
    }

    /// <summary>Closes without a word to the partner.</summary>
    private void Leave()
    {
        isSettled = true;
        close();
    }

    private void FromPartner(string command, string sender, Action<Json> answer) => OnMultiplayer(command, message =>
    {
        if (message.TextOf(sender) == receiverID)
        {
            answer(message);
        }
    });
}
