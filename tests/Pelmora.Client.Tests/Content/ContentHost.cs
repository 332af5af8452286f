using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Pelmora.Client.Tests.Content;

/// <summary>A content server in a few lines: it answers what it is told, and counts what it is asked.</summary>
internal sealed class ContentHost : IDisposable
{
    private readonly HttpListener listener = new();

    public ContentHost()
    {
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        }

        listener.Prefixes.Add(Address);
        listener.Start();
        _ = Task.Run(Serve);
    }

    public string Address { get; }

    public ConcurrentDictionary<string, byte[]> Files { get; } = new();

    /// <summary>Answers with these codes before anything else.</summary>
    public ConcurrentDictionary<string, int> Failures { get; } = new();

    /// <summary>File names, in the order in which they were asked for.</summary>
    public ConcurrentQueue<string> Asked { get; } = new();

    /// <summary>The bodies of the forms that were posted.</summary>
    public ConcurrentQueue<string> Posted { get; } = new();

    /// <summary>While it is set, answers wait.</summary>
    public ManualResetEventSlim Open { get; } = new(true);

    /// <summary>Single files that wait as long as they stand here.</summary>
    public ConcurrentDictionary<string, bool> Held { get; } = new();

    /// <summary>With it, a body goes out byte by byte, one for each release.</summary>
    public SemaphoreSlim? Drip { get; set; }

    /// <summary>Makes the files that aren't listed, from the folders and the name in their address.</summary>
    public Func<string[], byte[]?>? Makes { get; set; }

    public void Put(string name, string text) => Files[name] = Encoding.UTF8.GetBytes(text);

    public void Dispose()
    {
        Open.Set();
        Drip?.Release(1000);
        listener.Close();
    }

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            HttpListenerContext context;
            try
            {
                context = await listener.GetContextAsync();
            }
            catch (Exception closed) when (closed is HttpListenerException or ObjectDisposedException)
            {
                return;
            }

            _ = Task.Run(() => Answer(context));
        }
    }

    private void Answer(HttpListenerContext context)
    {
        string name = context.Request.Url!.Segments[^1];
        Asked.Enqueue(name);
        if (context.Request.HasEntityBody)
        {
            using var form = new StreamReader(context.Request.InputStream);
            Posted.Enqueue(form.ReadToEnd());
        }

        Open.Wait();
        while (Held.ContainsKey(name) && listener.IsListening)
        {
            Thread.Sleep(1);
        }

        byte[] body = [];
        if (Failures.TryGetValue(name, out int code))
        {
            context.Response.StatusCode = code;
        }
        else if (!Files.TryGetValue(name, out body!)
            && (body = Makes?.Invoke(context.Request.Url.AbsolutePath.Split('/', StringSplitOptions.RemoveEmptyEntries))!) is null)
        {
            context.Response.StatusCode = 404;
        }

        if (Drip is not null)
        {
            context.Response.ContentLength64 = body!.Length;
            foreach (byte part in body)
            {
                Drip.Wait();
                context.Response.OutputStream.WriteByte(part);
                context.Response.OutputStream.Flush();
            }
        }

        context.Response.Close(Drip is null ? body ?? [] : [], false);
    }
}
