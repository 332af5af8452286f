/*
 * Hangs a plate of two pictures and two texts over a player and keeps it hidden until Show is
 * called. Show sets height, direction and contents anew, so changes made while it was hidden are
 * caught up with. While it is visible, Refresh takes over changed player data and Turn a changed
 * orientation; both have to be called from outside, as nothing here watches the player.
 */
namespace Pelmora.Client;

/// <summary>The plate over a tapped avatar: name, gender, a badge for VIPs, gold for subscribers.</summary>
internal sealed class NamePlate
{
    private static readonly Color ink = new(0.86f, 0.16f, 0.74f);

    private readonly Player player;
    private readonly SceneObject holder;
    private readonly SpriteRenderer board;
    private readonly SpriteRenderer badge;
    private readonly WorldText name;
    private readonly WorldText gender;

    public NamePlate(Player player)
    {
        this.player = player;
        holder = new SceneObject("playerNameAboveContainer", player.Object) { ActiveSelf = false };
        board = Picture("playerNameAbove", new Vector2(-1.24f, 0), 0);
        name = Text(new Vector2(-0.02f, 0.36f), Alignment.MiddleCenter, 1);
        gender = Text(new Vector2(-1.08f, 0.88f), Alignment.MiddleLeft, 2);
        badge = Picture("vip", new Vector2(0.7f, 0.65f), 1);
    }

    public void Show(bool show)
    {
        // Set before Refresh is called, which returns at once while the holder is inactive.
        holder.ActiveSelf = show;
        if (show)
        {
            holder.LocalPosition = new Vector3(0, player.Body.HeadHeight + 2.5f, -1);
            // With an orientationState of -1 the width scale becomes -2, which undoes the
            // mirroring inherited from the avatar.
            Turn();
            Refresh();
        }
    }

    /// <summary>Takes over what the avatar says of itself.</summary>
    public void Refresh()
    {
        if (!holder.ActiveSelf)
        {
            return;
        }

        Atlas? atlas = AssetsManager.instance.ParseAtlas("PlayerNameTexture", "PlayerNameXml");
        board.Sprite = atlas?[player.subscription.Count > 0 ? "Gold.png" : "Normal.png"];
        // The badge needs at least 1 left: vip 1000 at m_time 999 shows it, at 1000 it is gone.
        // Without the atlas, board and badge stay empty.
        badge.Sprite = player.vip - GameManager.instance.m_time >= 1 ? atlas?["VIP.png"] : null;
        name.Text = player.nickname;
        gender.Text = player.gender.Length > 0 ? LocalizationManager.instance.GetLocalizedValue(player.gender) : "";
    }

    /// <summary>Keeps the plate readable over a mirrored avatar.</summary>
    public void Turn() => holder.LocalScale = new Vector2(2 * player.orientationState, 2);

    /// <summary>
    /// Board, name and badge, and gender use orders 0, 1 and 2 within one layer, so the writing
    /// lies over the board.
    /// </summary>
    private SpriteRenderer Picture(string called, Vector2 at, int order)
    {
        SpriteRenderer picture = new SceneObject(called, holder) { LocalPosition = new Vector3(at, 0) }.Add<SpriteRenderer>();
        picture.SortingLayer = "Nickname";
        picture.Order = order;
        return picture;
    }

    private WorldText Text(Vector2 at, Alignment anchor, int order)
    {
        WorldText text = new SceneObject("playerNameAboveText", holder) { LocalPosition = new Vector3(at, 0) }.Add<WorldText>();
        text.Font = Font.Load("Fonts/NotoMono-Regular");
        text.CharacterSize = 0.13f;
        text.FontSize = 20;
        text.Bold = true;
        text.Color = ink;
        text.Anchor = anchor;
        text.SortingLayer = "Nickname";
        text.Order = order;
        return text;
    }
}
