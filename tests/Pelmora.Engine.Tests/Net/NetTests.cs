/*
 * Runs WebRequest and SocketConnection against servers on the own machine and checks what they
 * report of success, refusal and failure. The constructor opens an HttpListener on a free port,
 * and the local functions in the tests play the server's side as tasks. The test itself stays on
 * its thread and polls with Done until a state is reached, so the server's part must have been
 * started before the test waits for its answer.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Xunit;

namespace Pelmora.Engine.Tests;

/// <summary>They wait where they stand: a test that is awaited would go on, with all after it, on a thread that has no window.</summary>
public sealed class NetTests : IDisposable
{
    private readonly HttpListener server = new();
    private readonly string address;

    public NetTests()
    {
        // HttpListener needs a fixed port in its prefix. The probe therefore asks the system for a
        // free one with port 0, and gives it back before the listener takes it.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        // Leaves out the scheme, since the tests put http or ws in front. The closing slash is
        // required by HttpListener prefixes.
        address = $"127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        probe.Stop();
        server.Prefixes.Add("http://" + address);
        server.Start();
    }

    public void Dispose() => server.Close();

    [Fact]
    public void A_request_reports_its_answer_and_a_failure_as_one()
    {
        // Runs up to its first await within this call, so the server is already listening for a
        // request when the first one is sent.
        Task answering = Answer();
        WebRequest good = WebRequest.PostForm($"http://{address}good", ("b", "1 & 2"), ("a", "я"));
        Done(() => good.IsDone);
        WebRequest bad = WebRequest.Get($"http://{address}bad");
        Done(() => bad.IsDone);
        Done(() => answering.IsCompletedSuccessfully);
        // The server sends the body back, so the answer shows what went over the wire: fields in
        // the order given, a space as a plus, and other characters as escaped UTF-8 bytes.
        Assert.Equal("b=1+%26+2&a=%D1%8F", good.Text);
        Assert.Null(good.Error);
        Assert.Equal(404, bad.Status);
        Assert.NotNull(bad.Error);

        foreach (string refused in new[] { "http://example.com/", "http://not an address/", "file.json" })
        {
            WebRequest open = WebRequest.Get(refused);
            // Checked without waiting: an address that is refused must be done as soon as Get
            // returns.
            Assert.True(open.IsDone);
            Assert.NotNull(open.Error);
        }

        async Task Answer()
        {
            // Serves exactly two requests, one after the other, and then ends, which the test uses
            // to see that the server's side didn't fail.
            for (int i = 0; i < 2; i++)
            {
                HttpListenerContext context = await server.GetContextAsync();
                context.Response.StatusCode = context.Request.Url!.AbsolutePath == "/good" ? 200 : 404;
                await context.Request.InputStream.CopyToAsync(context.Response.OutputStream);
                context.Response.Close();
            }
        }
    }

    [Fact]
    public void Every_header_goes_out_and_bytes_are_counted_without_a_length()
    {
        Task<HttpListenerContext> asked = server.GetContextAsync();
        using WebRequest request = WebRequest.Get($"http://{address}", ("expires", "Tue, 01 Jan 1980 1:00:00 GMT"), ("pragma", "no-cache"));
        Done(() => asked.IsCompleted);
        HttpListenerContext context = Result(asked);
        // Expires is a content header to .NET, and this date has an hour of one digit. Both must
        // arrive exactly as they were given.
        Assert.Equal(("Tue, 01 Jan 1980 1:00:00 GMT", "no-cache"), (context.Request.Headers["expires"], context.Request.Headers["pragma"]));
        // Chunked sending leaves out the content length, so Received can only come from counting
        // the bytes themselves.
        context.Response.SendChunked = true;
        context.Response.OutputStream.Write(new byte[5]);
        context.Response.OutputStream.Flush();
        Done(() => request.Received == 5);
        // The response is never closed here, so the request has all 5 bytes but can't know that
        // they are the last.
        Assert.False(request.IsDone);

        static T Result<T>(Task<T> ended) => ended.Result;
    }

    [Fact]
    public void A_refused_certificate_is_told_from_an_outage()
    {
        // The certificate is valid from yesterday until tomorrow, so its dates are no reason to
        // refuse it. It is signed by itself and made out to another name.
        using var key = RSA.Create(2048);
        using X509Certificate2 homeMade = new CertificateRequest("CN=elsewhere", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1)
            .CreateSelfSigned(DateTimeOffset.Now.AddDays(-1), DateTimeOffset.Now.AddDays(1));
        using var door = new TcpListener(IPAddress.Loopback, 0);
        door.Start();
        // One greeting for the request and one for the socket. Their outcome is dropped, since a
        // caller that refuses the certificate may make them fail.
        _ = Task.Run(() => Task.WhenAll(Greet(), Greet()));
        WebRequest request = WebRequest.Get($"https://{door.LocalEndpoint}/");
        SocketConnection socket = SocketConnection.Connect(new Uri($"wss://{door.LocalEndpoint}/"));
        WebRequest outage = WebRequest.Get("https://127.0.0.1:1/");
        Done(() => request.IsDone && outage.IsDone && socket.State == SocketState.Closed);
        // Nothing is expected to listen on port 1, so the outage fails before any certificate is
        // seen and must not be called untrusted.
        Assert.Equal((true, true, false), (request.IsUntrusted, socket.IsUntrusted, outage.IsUntrusted));
        Assert.All([request.Error, socket.Error], error => Assert.Contains("certificate", error, StringComparison.Ordinal));

        async Task Greet()
        {
            using TcpClient caller = await door.AcceptTcpClientAsync();
            using var stream = new SslStream(caller.GetStream());
            await stream.AuthenticateAsServerAsync(homeMade);
            // The handshake can end on this side before the caller has judged the certificate.
            // Waiting for a byte keeps the stream from being closed too early.
            _ = await stream.ReadAsync(new byte[1]);
        }
    }

    [Fact]
    public void A_socket_hands_messages_over_in_order_and_notices_the_end()
    {
        Task serving = Serve();
        SocketConnection socket = SocketConnection.Connect(new Uri($"ws://{address}"));
        Done(() => socket.State != SocketState.Connecting);
        Assert.True(socket.Send(Encoding.UTF8.GetBytes("привет")));
        Done(() => socket.State == SocketState.Closed);
        var heard = new List<string>();
        // The socket is closed by now, so this also shows that messages received before the end
        // can still be taken.
        while (socket.TryTake(out byte[] message))
        {
            heard.Add(Encoding.UTF8.GetString(message));
        }

        Assert.Equal(["привет", "1", "2"], heard);
        Assert.False(socket.Send([1]));
        Done(() => serving.IsCompletedSuccessfully);

        SocketConnection refused = SocketConnection.Connect(new Uri("ws://127.0.0.1:1/"));
        Done(() => refused.State == SocketState.Closed);
        Assert.NotEmpty(refused.Error);

        // Everybody on the way could read what goes out there.
        SocketConnection open = SocketConnection.Connect(new Uri("ws://192.0.2.1/"));
        Done(() => open.State == SocketState.Closed);
        Assert.Contains("safe", open.Error, StringComparison.Ordinal);

        async Task Serve()
        {
            HttpListenerContext context = await server.GetContextAsync();
            WebSocket other = (await context.AcceptWebSocketAsync(null)).WebSocket;
            byte[] buffer = new byte[100];
            WebSocketReceiveResult got = await other.ReceiveAsync(buffer, default);
            // Only the received part of the buffer goes back. The messages that follow are binary
            // and text in turn, and both kinds must come out as plain bytes.
            await other.SendAsync(buffer.AsMemory(0, got.Count), WebSocketMessageType.Text, true, default);
            await other.SendAsync("1"u8.ToArray(), WebSocketMessageType.Binary, true, default);
            await other.SendAsync("2"u8.ToArray(), WebSocketMessageType.Text, true, default);
            await other.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default);
        }
    }

    [Fact]
    public void A_proxy_is_not_asked_for_the_own_machine()
    {
        IWebProxy usual = HttpClient.DefaultProxy;
        // Nothing is expected to answer there, so anything sent through this proxy would fail. The
        // setting holds for the whole process, hence the restoring in finally.
        HttpClient.DefaultProxy = new WebProxy("http://127.0.0.1:1");
        try
        {
            Task<HttpListenerContext> asked = server.GetContextAsync();
            using WebRequest request = WebRequest.Get($"http://{address}");
            // Either end stops the wait: the server is reached directly, or the request has given
            // up. The assertion then tells the two apart.
            Done(() => asked.IsCompleted || request.IsDone);
            Assert.Null(request.Error);
            asked = server.GetContextAsync();
            SocketConnection socket = SocketConnection.Connect(new Uri($"ws://{address}"));
            Done(() => asked.IsCompleted || socket.State == SocketState.Closed);
            Assert.Empty(socket.Error);
        }
        finally
        {
            HttpClient.DefaultProxy = usual;
        }
    }

    /// <summary>
    /// Polls on the calling thread and blocks it, without an await. The limit of a minute turns a
    /// state that never comes into a failed test instead of an endless one.
    /// </summary>
    private static void Done(Func<bool> condition) =>
        Assert.True(SpinWait.SpinUntil(condition, TimeSpan.FromMinutes(1)), "it never came about");
}
