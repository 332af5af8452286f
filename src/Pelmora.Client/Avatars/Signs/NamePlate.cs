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
    private readonly SignPlace place;
    private float height;

    public NamePlate(Player player)
    {
        this.player = player;
        place = new SignPlace(player.Object);
        holder = new SceneObject("playerNameAboveContainer", player.Object) { ActiveSelf = false };
        board = Signs.Picture("playerNameAbove", holder, "Nickname", 0, new Vector2(-1.24f, 0));
        badge = Signs.Picture("vip", holder, "Nickname", 1, new Vector2(0.7f, 0.65f));
        name = Signs.Text("playerNameAboveText", holder, "Nickname", 1, new Vector2(-0.02f, 0.36f), 0.13f, 20, ink);
        gender = Signs.Text("playerGenderAboveText", holder, "Nickname", 2, new Vector2(-0.58f, 0.89f), 0.13f, 20, ink);
        name.Bold = gender.Bold = true;
    }

    public void Show(bool show)
    {
        holder.ActiveSelf = show;
        if (show)
        {
            height = player.Body.HeadHeight + 2.5f;
            holder.Rotation = -player.Object.Rotation * player.orientationState;
            Turn();
            Refresh();
            place.Reset();
            Follow();
        }
    }

    /// <summary>Keeps the plate where it can be read.</summary>
    public void Follow()
    {
        if (!holder.ActiveSelf || board.Sprite is not { } plate)
        {
            return;
        }

        // The holder is at the middle of the plate's lower edge.
        SceneObject figure = player.Object;
        Vector2 size = plate.Units * Vector2.Abs(holder.WorldScale);
        var half = new Vector2(0, size.Y / 2);
        Vector2 above = figure.ToWorld(new Vector2(0, height)) + half;
        Vector2 middle = place.Find(above, figure.ToWorld(new Vector2(0, height - 2.5f)).Y, size);
        holder.LocalPosition = new Vector3(middle == above ? new Vector2(0, height) : figure.FromWorld(middle - half), -1);
    }

    /// <summary>Takes over what the avatar says of itself.</summary>
    public void Refresh()
    {
        if (!holder.ActiveSelf)
        {
            return;
        }

        Atlas? atlas = Shared.Sheet("PlayerName");
        board.Sprite = atlas?[player.subscription.Count > 0 ? "Gold.png" : "Normal.png"];
        badge.Sprite = player.vip - GameManager.instance.m_time >= 1 ? atlas?["VIP.png"] : null;
        Signs.Write(name, player.nickname, 2.1f);
        Signs.Write(gender, player.gender.Length > 0 ? Shared.Text(player.gender) : "", 1.04f);
    }

    /// <summary>Keeps the plate readable over a mirrored avatar.</summary>
    public void Turn() => holder.LocalScale = new Vector2(2 * player.orientationState, 2);
}
