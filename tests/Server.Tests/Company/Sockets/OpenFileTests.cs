using System.Net.Sockets;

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
        using var http = new HttpClient { BaseAddress = server.Address };
        var callers = new List<TcpClient>();
        for (var i = 0; i < 700; i++)
        {
            var caller = new TcpClient();
            callers.Add(caller);
            await caller.ConnectAsync(server.Address.Host, server.Address.Port);
        }

        callers.ForEach(static caller => caller.Dispose());
        Assert.NotEmpty(await http.GetStringAsync("static/client_config.json"));
    }
}
