namespace Pelmora.Client;

/// <summary>Purchases with real money.</summary>
public sealed class PurchaserAndroid : SingleComponent<PurchaserAndroid>
{
}
