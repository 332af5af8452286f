/*
 * SocketConnection starts at Connecting and ends at Closed, also after failures.
 */
namespace Pelmora.Engine;

public enum SocketState
{
    Connecting,
    Open,
    Closing,
    Closed,
}
