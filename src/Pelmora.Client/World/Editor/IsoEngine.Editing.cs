namespace Pelmora.Client;

/// <summary>What the room editor needs of all furniture at once.</summary>
public sealed partial class IsoEngine
{
    public void hideAllFurnitureMenu()
    {
        foreach (FurnitureController controller in isoFurnitureControllersPool.Values)
        {
            controller.showFurnitureMenu(false);
        }
    }
}
