namespace Pelmora.Client;

/// <summary>Somebody asleep in a bed: a copy of the avatar, which stays dressed as its player is.</summary>
public sealed partial class FurnitureController
{
    private Player? player;
    private Routine? wear;

    /// <summary>Puts a copy of an avatar to sleep, or takes it out again.</summary>
    public void showPlayerInBed(bool show, string userID, string nickname, string gender, Look? look, string effect, int timeEffect)
    {
        ShowPart(PartName(0), show);
        ShowPart(PartName(2), !show);
        wear?.Stop();
        if (!player.Exists())
        {
            return;
        }

        player.Object.ActiveSelf = show;
        player.orientationState = Object.LocalScale.X < 0 ? -1 : 1;
        player.Object.Name = userID;
        player.isoID = userID;
        player.nickname = nickname;
        player.gender = gender;
        player.deleteEffect();
        player.applyEffect(effect, timeEffect);
        if (show && look is not null)
        {
            player.play("sleepInBed", true);
            wear = StartRoutine(player.Wear(look, true, true));
        }
    }

    /// <summary>Keeps the sleeper up to date.</summary>
    private void incomingData(string msg)
    {
        if (!player.Exists() || !player.Object.IsActive || !Json.TryParse(msg, out Json? message))
        {
            return;
        }

        string command = message.TextOf("command");
        bool isOwn = command is "successfullSavedLook" or "successfullyChangedGender" or "updateBuyedClothes" or "successEffect";
        if (player.isoID != (isOwn ? GameManager.user_id : message.TextOf("userID")))
        {
            return;
        }

        switch (command)
        {
            case "updatePlayerNickname":
                player.nickname = message.TextOf("nickname");
                break;
            case "updateGender":
                player.gender = message.TextOf("gender");
                break;
            case "updateUserSubscriptions" when message.Find("subscriptions") is { } subscriptions:
                player.subscription = subscriptions;
                break;
            case "updateUserVIP":
                player.vip = message.LongOf("vip");
                break;
            case "newPlayerLook" or "successfullSavedLook" or "successfullyChangedGender" or "updateBuyedClothes":
                DressAgain(message.TextOf("look"));
                break;
            case "successEffect" or "successEffectOnUser":
                player.applyEffect(message.TextOf("effect"), message.IntOf("effectTime"));
                player.play("sleepInBed", true);
                break;
            case "successDeleteUserEffect":
                player.deleteEffect(message.TextOf("effect"));
                break;
        }
    }

    private void DressAgain(string lookText)
    {
        Look look = Look.From(lookText);
        player!.removeClothes("Eye", true);
        look.Remove("Eye");
        look["EyesClosed"] = ["EyesClosed1", "0"];
        wear?.Stop();
        wear = StartRoutine(player.Wear(look, true, true));
    }

    private void PrepareBed()
    {
        SceneObject sleeper = Templates.Create("Player/Player", Object);
        sleeper.LocalScale = new Vector2(-0.64f, 0.64f);
        sleeper.LocalPosition = new Vector3(-1.44f, -1.1f, 1);
        sleeper.Rotation = -49.47f;
        player = sleeper.Get<Player>();
        player?.play("stay", true);
        if (sleeper.Get<Drawable>() is { } figure)
        {
            AddToOrder("player", figure);
        }

        sleeper.ActiveSelf = false;
        SocketMultiplayer.instance?.onMessage.Add(this, incomingData);

        string blanket = PartName(0);
        if (spriteRendererDict.Remove(blanket, out Drawable? part))
        {
            // Added anew it lies above the sleeper.
            part.Object.Destroy();
            addContainers(blanket, atlas![blanket]);
            ShowPart(blanket, false);
        }
    }
}
