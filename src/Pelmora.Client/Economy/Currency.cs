namespace Pelmora.Client;

/// <summary>What the shops are paid in. The currencies of events are counted by the events themselves.</summary>
public enum Currency
{
    Gold,
    Diamonds,
}
