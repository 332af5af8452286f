using System.Net.WebSockets;
using System.Threading.Channels;

namespace Pelmora.Engine;

public enum SocketState
{
    Connecting,
    Open,
    Closing,
    Closed,
}
