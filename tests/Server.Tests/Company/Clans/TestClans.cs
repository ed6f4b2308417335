using System.Collections.Concurrent;
using Microsoft.Extensions.Time.Testing;
using Murvel.Worlds;

namespace Murvel.Server.Tests.Company;

/// <summary>A server with clans, and a clock that the test moves.</summary>
/// <param name="design">Laid over the content.</param>
public sealed class TestClans(string? design) : IAsyncDisposable
{
    private GameServer _server = null!;

    public string Folder { get; } = Directory.CreateTempSubdirectory("murvel").FullName;

    /// <summary>What the server has logged; there should be nothing.</summary>
    public ConcurrentQueue<string> Failures { get; } = new();

    public FakeTimeProvider Time { get; } = new(new DateTimeOffset(2027, 3, 30, 12, 0, 0, TimeSpan.Zero));

    public GameServer Server => _server;

    public static async Task<TestClans> StartAsync(string? design = null)
    {
        var test = new TestClans(design);
        await test.RestartAsync();
        return test;
    }

    public async Task RestartAsync(Action? whileDown = null)
    {
        if (_server is not null)
            await _server.DisposeAsync();
        whileDown?.Invoke();
        _server = await GameServer.StartAsync(new GameServerOptions
        {
            DataFolder = Folder, Design = TestContent.Load(design), Time = Time, NewAccountsPerMinute = int.MaxValue, Log = Failures.Enqueue,
        });
    }

    /// <summary>Connects a player and waits for the login.</summary>
    public ClanPlayer Enter(string name) => new ClanPlayer(() => Server.Address, name).Connect();

    public async ValueTask DisposeAsync()
    {
        await _server.DisposeAsync();
        Directory.Delete(Folder, recursive: true);
        Assert.Empty(Failures);
    }
}
