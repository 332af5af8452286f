namespace Pelmora.Client;

/// <summary>Hands out the hat of a promotion with the network VK.</summary>
public sealed class VKPromoAction : GameWindow
{
    private static readonly Lettering words = new(33, new Color(0.5176471f, 0.1882353f, 0)) { Fits = true };

    private SceneObject? lighting;

    /// <summary>The network's page around the game, which wants to hear that its gift was used. A desktop has none.</summary>
    public IHostingPage? Page { get; set; }

    /// <summary>Builds the window's contents anew.</summary>
    public void showReward()
    {
        lighting.Alive()?.Destroy();
        goPanel?.Destroy();
        lighting = TurningLight.Lay(container).Object;
        PutPanel(Sheet("OpenedBoxWindow")?["OpenedBoxWindow.png"]);
        if (goPanel is null)
        {
            return;
        }

        Image ribbon = Picture("VKPromoActionDesc.png", at: (-40, -104));
        Label(T("Награда за участие в акции от ВКонтакте"), at: (16, 10), size: (434, 87), words, on: ribbon, name: "getText");
        Image button = Picture("YellowButtonTwo.png", at: (86, 18), name: "getButton");
        Label(T("Get"), at: (2, 9), size: (210, 50), words, on: button, name: "getText");
        button.OnTap(static () => SocketDataCommunication.Ask("getVKPromoActionReward"));
        Clip(at: (36, 186), size: (326, 226)).ShowClothes("Hat", "GenM_GenF_Hat1011", rises: true);
        Cross(at: (346, 400));
    }

    protected override IEnumerator Build()
    {
        OnData("successfullyGetVKPromoActionReward", incomingData);
        yield return LoadSheet("VKPromoActionDesc", "//Windows//VKPromoActionDescAtlas");
        showReward();
    }

    private static void Reported(string answer) => Notices.Show(
        Json.TryParse(answer, out Json? told) && told.Find("error", "errorCode")?.Text == "0"
            ? "VKPromoActionSuccess"
            : "VKPromoActionError");

    private void incomingData(Json _)
    {
        Page?.Call("apps.promoUseGift", new Dictionary<string, string> { ["promo_id"] = "1" }, Reported);
        close();
    }
}
