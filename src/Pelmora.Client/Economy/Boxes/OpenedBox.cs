namespace Pelmora.Client;

/// <summary>Shows what the player has just been given, one reward after the other.</summary>
public sealed class OpenedBox : GameWindow
{
    /// <summary>{"Type", "Category", "Name", "Count"} each; see <see cref="Reward"/>.</summary>
    public Json rewards = Json.Null();

    private const double TimeoutSeconds = 5;

    private static readonly Lettering caption = new(33, Color.Hex(0x843000)) { Fits = true };
    private static readonly Lettering amount = new(50, new Color(0, 1, 0.1813f)) { Outline = Ink.Navy, Fits = true };

    private SceneObject? shown;
    private int counter;

    /// <summary>Shows the next reward, and closes after the last.</summary>
    public void showReward()
    {
        if (counter >= rewards.Count)
        {
            Rewards.TellWhereItIs(rewards.Select(static reward => (reward.TextOf("Type"), reward.TextOf("Category"))));
            close();
            return;
        }

        shown?.Destroy();
        shown = goPanel!.Cover("reward");
        shown.SetFirst();
        Present(Reward.From(rewards[counter++]), shown);
    }

    protected override IEnumerator Build()
    {
        if (rewards.IsNull)
        {
            yield return Wait.Until(() => !rewards.IsNull, TimeoutSeconds);
        }

        if (!rewards.IsArray || rewards.Count == 0)
        {
            close();
            yield break;
        }

        TurningLight.Lay(container);
        yield return Panel("OpenedBoxWindow");
        TapGuard.Lay(Button("YellowButtonTwo.png", at: (86, 18), T("Get"), showReward, caption, name: "getButton").Object);
        showReward();
    }

    private void Present(Reward reward, SceneObject on)
    {
        switch (reward.Type)
        {
            case "Clothes":
                AboveTheBox().ShowClothes(reward.Category, reward.Name, rises: true);
                break;
            case "Furniture":
                AboveTheBox().ShowFurniture(reward.Category, reward.Name);
                break;
            case "InventoryThing" or "Valute":
                Image picture = Picture(Art(reward.Name + ".png"), at: (8, 50), Corner.Center, on, reward.Name);
                Pair below = ((picture.Rect.Width / 2) - 105, -61);
                Label(Digits(reward.Count), below, size: (210, 60), amount, on: picture, name: "count");
                break;
        }

        SceneObject AboveTheBox() => Clip(at: (36, 186), size: (326, 226), on);
    }
}
