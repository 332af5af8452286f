using System.Text;

namespace Pelmora.Client;

/// <summary>What an avatar says: a text in a bubble, or a sticker. One takes the other's place; both go after 5 seconds.</summary>
internal sealed class SpeechBubble
{
    private const int Longest = 200;
    private const float Size = 0.32f;
    private const double Rise = 0.2;

    private static int count;

    private readonly Player player;
    private readonly string key = "bubble" + ++count;
    private readonly SceneObject chat;
    private readonly SpriteRenderer board;
    private readonly SpriteRenderer tip;
    private readonly WorldText text;
    private readonly SceneObject holder;
    private readonly SpriteRenderer sticker;
    private readonly SignPlace place;
    private Routine? hiding;

    /// <summary>What is shown of the two, and its size in the world.</summary>
    private SceneObject? shown;
    private Vector2 size;

    /// <summary>How high the speaker's neck was, how high above it the sign hangs, and how far it has still to rise.</summary>
    private float neck;
    private float height;
    private float rising;

    public SpeechBubble(Player player)
    {
        this.player = player;
        place = new SignPlace(player.Object);
        chat = new SceneObject("chatAbove", player.Object) { ActiveSelf = false };
        board = chat.Add<SpriteRenderer>();
        board.SortingLayer = "Dialogue";
        board.Mode = DrawMode.Sliced;
        board.Sprite = BubbleSprite.Shared;
        tip = Signs.Picture("chatAboveTip", chat, "Dialogue", 2);
        tip.Sprite = BubbleSprite.Tip;
        text = Signs.Text("chatAboveText", chat, "Dialogue", 2, default, 0.28f, 18, Color.Hex(0x010F57));

        holder = new SceneObject("stickerAboveContainer", player.Object) { ActiveSelf = false };
        sticker = Signs.Picture("stickerAbove", holder, "Dialogue", 2);
    }

    /// <summary>Breaks a text into lines of about twice the square root of its length, at spaces where there are some.</summary>
    public static string Fold(string said)
    {
        if (said.Length > Longest)
        {
            said = said[..(char.IsLowSurrogate(said[Longest]) ? Longest - 1 : Longest)] + "...";
        }

        // With line breaks of their own, people could blow a bubble up over the whole screen.
        said = said.ReplaceLineEndings(" ");
        if (said.Length < 16)
        {
            return said;
        }

        var folded = new StringBuilder(said);
        int step = 2 * (int)Math.Round(Math.Sqrt(said.Length));
        for (int i = step; i < folded.Length; i += step)
        {
            int end = Math.Min(folded.Length, i + 20);
            int space = i;
            while (space < end && folded[space] != ' ')
            {
                space++;
            }

            if (space < end)
            {
                // After a long word the next search begins right behind the last break: a second one would leave a line blank.
                if (folded[space - 1] != '\n')
                {
                    folded.Insert(space, '\n');
                }
            }
            else if (folded.Length - i >= 20)
            {
                folded.Insert(char.IsLowSurrogate(folded[i]) ? i + 1 : i, '\n');
            }
        }

        return folded.ToString();
    }

    public void Say(string said)
    {
        text.Text = Fold(said).Replace("\n ", "\n", StringComparison.Ordinal);
        board.Size = text.Size + Vector2.One;
        TakeOrder();
        Show(chat, board.Size.Value * Size);
    }

    public void ShowSticker(string index, string pack)
    {
        if (Shared.Sheet(pack == "Lamb" ? "StickersLamb" : "Stickers")?[index + ".png"] is not { } picture)
        {
            // Other players may have stickers that this game doesn't know yet.
            Hide();
            return;
        }

        Vector2 scale = Signs.ConstantScale(player.Object, 0.5f);
        Signs.Center(sticker, picture, scale);
        Show(holder, picture.Units * scale * Vector2.Abs(player.Object.WorldScale));
    }

    public void Hide()
    {
        hiding?.Stop();
        Tweens.Stop(key);
        chat.ActiveSelf = false;
        holder.ActiveSelf = false;
        shown = null;
    }

    /// <summary>Keeps what is said where it can be read, while the speaker walks and the view moves.</summary>
    public void Follow()
    {
        if (shown is null)
        {
            return;
        }

        SceneObject speaker = player.Object;
        var overHead = new Vector2(0, neck + height);
        Vector2 above = speaker.ToWorld(overHead);
        float face = speaker.ToWorld(new Vector2(0, neck)).Y;
        Vector2 middle = place.Find(above, face, size);
        Vector2 at = middle == above ? overHead : speaker.FromWorld(middle);
        shown.LocalPosition = new Vector3(at.X, place.Side == 0 ? at.Y - rising : at.Y, -1);
        if (shown == chat)
        {
            PointAt(new Vector2(above.X, face) - middle);
        }
    }

    /// <summary>The bubble of whoever stands in front lies on top.</summary>
    public void TakeOrder()
    {
        board.Order = player.SortingOrder + 1;
        tip.Order = text.Order = player.SortingOrder + 2;
    }

    /// <summary>Keeps what is said readable over a mirrored avatar.</summary>
    public void Turn()
    {
        chat.LocalScale = Scale() * new Vector2(player.orientationState, 1);
        holder.LocalScale = new Vector2(player.orientationState, 1);
    }

    /// <summary>Bubbles have one size on the screen, however large the avatar is.</summary>
    private Vector2 Scale() => Signs.ConstantScale(player.Object, Size);

    private void Show(SceneObject sign, Vector2 signSize)
    {
        Hide();
        (shown, size) = (sign, signSize);
        sign.ActiveSelf = true;
        Turn();
        sign.Rotation = -player.Object.Rotation * player.orientationState;
        place.Reset();
        neck = player.Body.HeadHeight;
        float rise = 0.5f + (size.Y / 2 / Math.Max(Math.Abs(player.Object.WorldScale.Y), 0.001f));
        height = 2 + rise;
        Lift(rise);
        Tweens.Start(key, rise, 0, Rise, Ease.Linear, Lift, owner: player);
        hiding = player.StartRoutine(hideAboveTextOrSticker());

        void Lift(float left)
        {
            rising = left;
            Follow();
        }
    }

    /// <summary>Puts the tip on the edge that is next to the speaker, whose face lies so far from the middle.</summary>
    private void PointAt(Vector2 face)
    {
        Vector2 edge = (board.Size!.Value / 2) + new Vector2((tip.Sprite!.Units.Y / 2) - BubbleSprite.TipOverlap);
        Vector2 straight = Vector2.Max((board.Size.Value / 2) - new Vector2(BubbleSprite.Corner), Vector2.Zero);
        Vector2 nearest = Vector2.Clamp(face / Size, -straight, straight);
        tip.Object.Rotation = -90 * place.Side;
        tip.Object.LocalPosition = new Vector3(place.Side == 0 ? new Vector2(nearest.X, -edge.Y) : new Vector2(-place.Side * edge.X, nearest.Y), 0);
    }

    private IEnumerator hideAboveTextOrSticker()
    {
        yield return Wait.Seconds(5);
        Hide();
    }
}
