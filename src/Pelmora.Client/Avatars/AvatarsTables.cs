namespace Pelmora.Client;

internal static class AvatarsTables
{
    public static void Fill()
    {
        GameTables.SceneScripts.Register<CharacterCreation>();
        GameTables.Windows.Register<Animations>();
        GameTables.Windows.Register<ZooManagement>();
        GameTables.Windows.Register<ZooMarket>();
        GameTables.Windows.Register<ZooAccessoriesShop>();
        GameTables.Windows.Register<ZooClothesShop>();
        GameTables.Windows.Register<ZooClothesInventory>();
        Templates.Register("Player/Player", parent => Make<Player>("Player", parent));
        Templates.Register("Pets/Anthro/AnthroPet", parent => Make<AnthroPet>("Pet", parent));
    }

    private static SceneObject Make<T>(string tag, SceneObject? parent)
        where T : Component, new()
    {
        var thing = new SceneObject(typeof(T).Name, parent) { Tag = tag };
        thing.Add<T>();
        return thing;
    }
}
