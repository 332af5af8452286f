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
    private Routine? hiding;

    public SpeechBubble(Player player)
    {
        this.player = player;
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
        tip.Object.LocalPosition = new Vector3(0, BubbleSprite.TipOverlap - ((board.Size.Value.Y + tip.Sprite!.Units.Y) / 2), 0);
        float height = board.Size.Value.Y * Scale().Y;
        Show(chat, height / 2);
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
        Show(holder, picture.Units.Y * scale.Y / 2);
    }

    public void Hide()
    {
        hiding?.Stop();
        Tweens.Stop(key);
        chat.ActiveSelf = false;
        holder.ActiveSelf = false;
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

    private void Show(SceneObject shown, float halfHeight)
    {
        Hide();
        shown.ActiveSelf = true;
        Turn();
        shown.Rotation = -player.Object.Rotation * player.orientationState;
        float from = player.Body.HeadHeight + 2;
        Lift(from);
        Tweens.Start(key, from, from + 0.5f + halfHeight, Rise, Ease.Linear, Lift, owner: player);
        hiding = player.StartRoutine(hideAboveTextOrSticker());

        void Lift(float height) => shown.LocalPosition = new Vector3(0, height, -1);
    }

    private IEnumerator hideAboveTextOrSticker()
    {
        yield return Wait.Seconds(5);
        Hide();
    }
}
