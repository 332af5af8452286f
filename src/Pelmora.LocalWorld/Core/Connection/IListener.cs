namespace Pelmora.LocalWorld;

/// <summary>Takes the messages for one end of a connection: a client's socket, or a neighbour's mind.</summary>
internal interface IListener
{
    void Hear(JsonObject message);

    /// <summary>Another connection has taken this one's place.</summary>
    void Close();
}
