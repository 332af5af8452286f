namespace Pelmora.Client;

/// <summary>The wardrobe: the player dresses in what is owned, keeps outfits in slots, and saves the result as the own look.</summary>
public sealed class ClothesInventory : FittingWindow
{
    private const string SlotOnSale = "Buy";

    /// <summary>Never listed, whoever owns them.</summary>
    private static readonly string[] hidden = ["N_GenM_GenF_Shoes18_F", "N_GenF_Shoes59"];

    /// <summary>How the items were coloured that the double has worn since the window opened.</summary>
    private readonly Dictionary<string, string[]> triedOn = new(StringComparer.Ordinal);

    private Json inventory = null!;
    private Json looks = null!;
    private Json skinsLookByID = null!;
    private Json lookSlotPrice = null!;

    private bool lookWasChanged;

    protected override IEnumerable<string> mainCategories => [.. ClothesCategories.Main, "Next"];

    protected override bool ShowsColorsQuietly => false;

    private static Json Slots => PlayerState.Section("looks");

    /// <summary>A category of which nothing was ever owned leaves the strip as it is.</summary>
    public override void generatePreviews(string category)
    {
        if (inventory.Has(category))
        {
            List(category, category, Newest(category, MayWear), (item, cell) => AddItem(category, item, cell));
        }
    }

    public void generatePreviewsSkins()
    {
        if (inventory.Has("SkinID"))
        {
            List("Skin", "Skin", Newest("SkinID", skinsLookByID.Has), AddSkin);
        }
    }

    public void generatePreviewsLooks()
    {
        if (inventory.Has("Look"))
        {
            List("Looks", "", Newest("Look", name => looks.Has(name) && MayWear(looks[name].TextOf("Gender"))), AddLook);
        }
    }

    public void generatePreviewsUserLooks() =>
        List("UserLooks", "", [.. Enumerable.Range(1, Slots.Count).Select(number => "Look" + number)], AddSlot, SlotOnSale);

    /// <summary>Dresses the double as a newcomer.</summary>
    public override void refresh()
    {
        Json? usual = State.Find("Default" + gender);
        usual?.Remove("SkinID");
        Change(Look.From(usual), whole: true);
    }

    protected override IEnumerator Build()
    {
        yield return LoadCatalogues("//Shops//LooksPrice.json", "//Shops//LookSlot.json", "//Shops//SkinsLookByID.json");
        (looks, skinsLookByID, lookSlotPrice) = (Catalogue("LooksPrice"), Catalogue("SkinsLookByID"), Catalogue("LookSlot"));
        inventory = PlayerState.Section("buyedClothesUnity").Clone();

        yield return BuildFittingRoom();
        Image sign = Picture("WardrobeSign.png", (68, 596));
        var letters = new Lettering(28, Ink.Cocoa) { Shadow = Ink.Cream, Fits = true };
        Label(T("ClothesInventoryDesc"), (34, 2), (196, 44), letters, on: sign, name: "title");
        SmallButton("Save", (368, 238), T("Save"), Save);
        OnData("successfulPurchase", reply =>
        {
            if (reply.Has("updateLooksSlots"))
            {
                generatePreviewsUserLooks();
            }
        });
        generateCategories("Main");
    }

    protected override bool HasItems(string category) => inventory.Find(category)?.Names.Any(MayWear) == true;

    protected override void ShowTab(string name)
    {
        switch (name)
        {
            case "Next":
                generatePreviewsUserLooks();
                ShowButtons(["Back", "UserLooks", "AquaPark"]);
                break;
            case "UserLooks":
                generatePreviewsUserLooks();
                break;
            case "Skin" when inventory.Has("SkinID"):
                generatePreviewsSkins();
                break;
            case "Looks" when inventory.Has("Look"):
                generatePreviewsLooks();
                break;
            case not ("Skin" or "Looks") when inventory.Has(name):
                generatePreviews(name);
                break;
            default:
                Notices.Show("NoClothesHere");
                break;
        }
    }

    protected override void LookChanged() => lookWasChanged = true;

    /// <summary>What is owned of a kind, the latest first.</summary>
    private string[] Newest(string kind, Func<string, bool> isShown) =>
        [.. Owned.NewestFirst(inventory[kind]).Except(hidden).Where(isShown)];

    private void AddItem(string category, string item, Cell cell)
    {
        Image tile = cell.ItemTile(category, item, DyesOf(category, item));
        if (vipOK)
        {
            cell.GenderMark(item, (6, 0));
        }

        OnItemTap(tile, item, () =>
        {
            string[]? worn = playerPreview.m_clothes.GetValueOrDefault(category);
            if (worn is not null)
            {
                triedOn[worn[0]] = [.. worn];
            }

            if (worn?[0] != item)
            {
                PutOn(category, item, DyesOf(category, item));
            }
            else if (ClothesCategories.allowTakeOff.Contains(category))
            {
                takeOff(category);
            }
            else
            {
                PutOn(category, item);
            }

            LookChanged();
        });
    }

    /// <summary>
    /// The colours that an item was given, which only looks remember: those tried on, the saved one and those in the slots. Null for an
    /// item that is as it was drawn.
    /// </summary>
    private string[]? DyesOf(string category, string item)
    {
        string[]? entry = triedOn.GetValueOrDefault(item) ?? Slots.Select(static slot => Look.From(slot)).Prepend(Me.Look)
            .Select(look => look.GetValueOrDefault(category)).FirstOrDefault(entry => entry?[0] == item);
        return entry is not null && IsDyed(entry) ? [.. entry] : null;
    }

    /// <summary>A skin is worn over the rest.</summary>
    private void AddSkin(string name, Cell cell)
    {
        Look outfit = ClothesCategories.Outfit(skinsLookByID[name]);
        cell.OutfitTile(name, outfit).OnTap(() => Change(outfit.Copy(), whole: false));
    }

    /// <summary>A ready-made look leaves nothing but the body as it was.</summary>
    private void AddLook(string name, Cell cell)
    {
        Look outfit = ClothesCategories.Outfit(looks[name]);
        cell.OutfitTile(name, outfit).OnTap(() =>
        {
            Look look = outfit.Copy();
            if (playerPreview.clothes.TryGetValue("Skin", out string[]? skin))
            {
                look["Skin"] = skin;
            }

            WearIfSuitable(look);
        });
    }

    private void AddSlot(string slot, Cell cell)
    {
        if (slot == SlotOnSale)
        {
            Image offer = cell.EmptyTile("Buy");
            Picture("GreenPlusAnim.png", (30, 55), on: offer, name: "plus");
            offer.OnTap(BuySlot);
            return;
        }

        Image tile = cell.OutfitTile(slot, Look.From(Slots.Find(slot)));
        Player figure = tile.Object.Children[0].Get<Player>()!;
        SmallButton("Add", (9, 0), T("Add"), () => Keep(slot, figure), scale: 0.5f, on: tile);
        tile.OnTap(() =>
        {
            Look kept = Look.From(Slots.Find(slot));
            kept.Remove("Price");
            kept.Remove("Gender");
            if (kept.Count > 0)
            {
                WearIfSuitable(kept);
            }
        });
    }

    private void BuySlot()
    {
        if (lookSlotPrice.Has("price"))
        {
            Buying.Ask("LooksSlot", Price.Diamonds(lookSlotPrice.IntOf("price"))).ShowPicture(Art("GreenPlusAnim.png"));
        }
        else
        {
            // Without its price the slot would be offered as free.
            Notices.Show("WindowFailed");
        }
    }

    /// <summary>Puts what the double wears into a slot, over what was there.</summary>
    private void Keep(string slot, Player figure)
    {
        Slots[slot] = playerPreview.m_clothes.ToJson();
        figure.StartRoutine(figure.Wear(playerPreview.clothes, true, true));
        SocketDataCommunication.Send("saveLookSlot", ("slot", slot), ("look", playerPreview.m_clothes.ToJson()));
    }

    private void WearIfSuitable(Look look)
    {
        if (look.Values.All(entry => MayWear(entry[0])))
        {
            Change(look, whole: true);
        }
        else
        {
            Notices.Show("Clothing is not suitable for your character's gender");
        }
    }

    private void Change(Look look, bool whole)
    {
        Dress(look, whole);
        LookChanged();
    }

    private void Save()
    {
        if (lookWasChanged && SocketMultiplayer.AskHere("savePlayerLook", ("look", playerPreview.m_clothes.ToJson())) is { } sent)
        {
            lookWasChanged = false;
            sent.Then(Saved).Else(_ => LookChanged());
        }
    }

    private void Saved(Json reply)
    {
        if (!IsAlive)
        {
            return;
        }

        TellOfSwimRing();
        if (!lookWasChanged)
        {
            Dress(Look.From(reply.TextOf("look")), whole: true);
        }

        Notices.Show("LookSaved");
    }
}
