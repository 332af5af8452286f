namespace Pelmora.Client;

/// <summary>What the people of a place do, and what the player's taps start.</summary>
public sealed class ActionsManager : SingleComponent<ActionsManager>
{
    public void cancelAction(string playerID, bool playStayDefaultAnimation)
    {
    }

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
}
