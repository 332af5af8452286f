namespace Pelmora.Client;

/// <summary>Actions with furniture, people and pets, and the menus that offer them.</summary>
public sealed partial class ActionsManager
{
    public void setActionOnFurniture(string playerID, string furnitureID, float x, float y)
    {
    }

    public void setActionOnOtherPlayer(string playerID, string guestID, string animation)
    {
    }

    public void setActionOnPlayer(string playerID, string animation)
    {
    }

    public void setActionOnPet(string playerID, string petID, string petIndex, string action)
    {
    }

    /// <summary>Closes the open menu.</summary>
    public void HideInteractionElements()
    {
    }

    /// <summary>Opens the menu of what was tapped, or does what it is there for.</summary>
    private void ClickInteractionElements(SceneObject tapped)
    {
    }

    /// <summary>Shows the name of what was tapped.</summary>
    private void ShowEmergingObject(SceneObject? tapped)
    {
    }

    private void HideEmergingObject()
    {
    }
}
