namespace Pelmora.Client;

/// <summary>Offers a change of the player's person for diamonds, and closes when it is bought.</summary>
/// <param name="what">"Nickname" or "Gender": the kind of purchase, of which panel, price file and answer are named.</param>
public abstract class ChangeWindow(string what) : QuestionWindow
{
    private string PriceKey => what + "Price";

    protected abstract void Lay();

    protected sealed override IEnumerator Build()
    {
        OnData("successfulPurchase", purchase =>
        {
            if (purchase.Has("successfullyChanged" + what))
            {
                close();
            }
        });
        yield return LoadJson(PriceKey, $"//Shops//{what}.json");
        State[PriceKey] = Catalogue(PriceKey);
        yield return Panel($"Change{what}Window");
        Lay();
    }

    protected void Offer(string picture, string name = "")
    {
        int price = State[PriceKey].IntOf("Price", -1);
        if (price < 0)
        {
            Notices.Show("PriceUnknown");
            return;
        }

        Buying.Ask(what, Price.Diamonds(price), name: name).ShowPicture(Shared.Art(picture));
    }
}
