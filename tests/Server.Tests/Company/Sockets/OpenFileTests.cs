/*
 * Starts the server as a process of its own with at most 512 open files, crowds it with TCP
 * connections that send nothing, and checks that it still answers a plain web request. One test
 * opens more connections than there are files and closes them before asking. The other keeps 300
 * open from one address while a client from another address asks. TryConnectAsync tolerates
 * refusals, and AnswersAsync gives the server time to recover.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text.Json.Nodes;
using Murvel.Shared.Network.Dialog;

namespace Murvel.Server.Tests.Company;

/// <summary>Each connection is an open file, and a process that may open no more ends.</summary>
public sealed class OpenFileTests
{
    [Fact]
    public async Task MoreConnectionsThanTheSystemAllowsFilesAreRefused()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "There is no such limit.");
        using var server = new ServerProcess { MostOpenFiles = 512 };
        server.Start();
        using var http = new HttpClient { BaseAddress = server.Address, Timeout = TimeSpan.FromMinutes(10) };
        // Chat listens on an address of its own, which the server publishes in its client
        // configuration.
        var chat = ServerAddress.Parse((string)JsonNode.Parse(await http.GetStringAsync("static/client_config.json"))!["chat_urls"]![0]!);
        var callers = Enumerable.Range(0, 1200).Select(static _ => new TcpClient()).ToList();
        // Callers alternate between the two ports, 600 to each, so that either port alone gets
        // more than 512.
        foreach (var (i, caller) in callers.Index())
            await TryConnectAsync(caller, chat.Host, i % 2 == 0 ? chat.Port : server.Address.Port);

        callers.ForEach(static caller => caller.Dispose());
        Assert.True(await AnswersAsync(http), "The server has ended.");
    }

    [Fact]
    public async Task OneCallersSilentConnectionsLeaveRoomForOthers()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Other systems have only one address of their own.");
        using var server = new ServerProcess { MostOpenFiles = 512 };
        server.Start();
        var callers = Enumerable.Range(0, 300).Select(static _ => new TcpClient()).ToList();
        foreach (var caller in callers)
            await TryConnectAsync(caller, server.Address.Host, server.Address.Port);

        using var http = new HttpClient(new SocketsHttpHandler { ConnectCallback = ConnectFromElsewhereAsync }) { BaseAddress = server.Address };
        Assert.True(await AnswersAsync(http));
        // They are closed only now, because the other client has to be answered while all of these
        // are still held.
        callers.ForEach(static caller => caller.Dispose());
    }

    /// <summary>One too many may be ended before it has begun.</summary>
    private static async Task TryConnectAsync(TcpClient caller, string host, int port)
    {
        try
        {
            await caller.ConnectAsync(host, port);
        }
        catch (SocketException)
        {
            // It was.
        }
    }

    private static async ValueTask<Stream> ConnectFromElsewhereAsync(SocketsHttpConnectionContext context, CancellationToken cancel)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(new IPEndPoint(IPAddress.Parse("127.0.0.2"), 0));
        await socket.ConnectAsync(context.DnsEndPoint, cancel);
        return new NetworkStream(socket, ownsSocket: true);
    }

    /// <summary>The callers' connections still count until the server has noticed that they are gone.</summary>
    private static async Task<bool> AnswersAsync(HttpClient http)
    {
        // Tries again every 100 milliseconds until 30 seconds are over. Only an
        // HttpRequestException leads to another try, so a timeout of the client itself fails the
        // test at once.
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < TimeSpan.FromSeconds(30); await Task.Delay(100))
        {
            try
            {
                return (await http.GetStringAsync("static/client_config.json")).Length > 0;
            }
            catch (HttpRequestException)
            {
                // Not yet.
            }
        }

        return false;
    }
}
