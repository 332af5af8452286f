namespace Pelmora.Client;

/// <summary>Crafting: shows what a recipe makes before its ingredients are used up.</summary>
public sealed class ConfirmCreateHobbie : GameWindow
{
    public string craftName = "";
    public string craftCategory = "";
    public string craftType = "";

    /// <summary>The recipe's group.</summary>
    public string profession = "";

    public int index = -1;

    protected override float Shade => 0;

    protected override IEnumerator Build()
    {
        yield return Await(() => craftName != "" && craftCategory != "" && craftType != "" && profession != "" && index != -1, seconds: 5);
        yield return Panel("ConfirmCreateHobbieWindow");
        if (craftType == "furniture")
        {
            Clip(at: (45, 128), size: (240, 190), name: "preview").ShowFurniture(craftCategory, craftName);
        }
        else
        {
            Clip(at: (45, 182), size: (240, 216), name: "preview").ShowClothes(craftCategory, craftName);
        }

        Button("CreateButton.png", at: (84, 34), T("Create"), Create, Hobbie.CreateLetters, name: "createButton");
        Cross(at: (285, 427));
    }

    private void Create()
    {
        if (SocketDataCommunication.Ask("createCraft", ("profession", profession), ("index", index)) is not null)
        {
            close();
        }
    }
}
