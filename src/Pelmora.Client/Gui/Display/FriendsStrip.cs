namespace Pelmora.Client;

/// <summary>The portraits of the player's friends along the lower edge, the mascot first, a page at a time.</summary>
internal sealed class FriendsStrip(GUIManager manager, SceneObject avatarsContainer)
{
    /// <summary>From one portrait to the next.</summary>
    public const int Pitch = 93;

    private int avaIndex;
    private int currentAvaPage = 1;
    private int countAvaPages;

    /// <summary>Portraits on a page when the display was built.</summary>
    public int countAvas { get; } = Slots(manager);

    public void leftAvatars()
    {
        if (currentAvaPage >= 2)
        {
            avaIndex -= countAvas;
            currentAvaPage--;
            generateAvatars(avaIndex);
        }
    }

    public void rightAvatars()
    {
        if (countAvaPages > currentAvaPage)
        {
            avaIndex += countAvas;
            currentAvaPage++;
            generateAvatars(avaIndex);
        }
    }

    /// <summary>Shows the friends from one on.</summary>
    public void generateAvatars(int first)
    {
        avatarsContainer.DestroyChildren();
        int slots = Slots(manager);
        List<Json> friends = GameManager.socialFriends;
        countAvaPages = slots > 0 ? (friends.Count + slots - 1) / slots : 0;
        bool canInvite = GameManager.platform == "fb";
        for (int i = 0; i < slots; i++)
        {
            int index = first + i;
            bool isFree = index >= friends.Count;
            string frame = isFree && canInvite ? "AvaBkgAdd.png" : "AvaBkg.png";
            Image slot = avatarsContainer.Picture(Shared.Art(frame), (i * Pitch, 0), name: $"AvaBkg_{index}");
            if (!isFree)
            {
                Show(friends[index], slot);
            }
            else if (canInvite)
            {
                slot.OnTap(Invite);
            }
        }

        if (canInvite && slots > 0)
        {
            OfferInvitation(slots);
        }
    }

    private static int Slots(GUIManager manager) => Math.Max(0, ((int)(manager.gui.Rect!.Width + 0.01f) - 528) / Pitch);

    private static void Invite() => SocialNetworks.Facebook.AppRequest("Let's play together!");

    /// <summary>The bubble above the last slot.</summary>
    private void OfferInvitation(int slots)
    {
        Image bubble = avatarsContainer.Picture(Shared.Art("AddFriendText.png"), ((slots - 1) * Pitch, 130), name: "addFriendStrip");
        bubble.OnTap(Invite);
        var letters = new Lettering(16, new Color(0.9644809f, 1, 0))
        { Spacing = 0.6f, Shadow = new Color(0, 0.212f, 0.329f, 0.7f), ShadowAt = (1, -1), Fits = true };
        bubble.Object.Text(Shared.Text("AddFriendStrip"), (-7, 2), (107, 35), letters, Corner.TopLeft, "addFriendGO");
    }

    private void Show(Json friend, Image slot)
    {
        SceneObject preview = slot.Object.Picture(Shared.Art("AvaBkgPreview.png"),
            corner: Corner.Center, name: "playerPreviewMasked").AsMask();
        if (friend.TextOf("id") == "Lumko")
        {
            friend["first_name"] = Shared.Text("Lumko");
            Atlas? portrait = Shared.Sheet("LumkoAvatar");
            preview.Picture(portrait?["LumkoAvatar.png"], corner: Corner.Center, name: "LumkoAvatar")
                .Object.LocalScale = new Vector2(0.6f, 0.6f);
        }
        else
        {
            // Head and shoulders. A friend whose look can't be read is shown undressed; dressing ends with the portrait.
            Vector2 middle = preview.Rect!.Size / 2;
            Player avatar = Previews.Avatar(preview, middle.X + 1, middle.Y - 115, 45);
            avatar.PoseInterval = 0.09f;
            avatar.StartRoutine(avatar.Wear(Look.From(friend.TextOf("look")), false, true));
        }

        AvaMenu menu = slot.Object.Add<AvaMenu>();
        menu.userID = friend.TextOf("id");
        menu.firstName = friend.TextOf("first_name");
        menu.lastName = friend.TextOf("last_name");
    }
}
