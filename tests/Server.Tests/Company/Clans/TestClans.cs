/*
 * Runs a game server inside the test process, on a temporary data folder and a clock that stands
 * still until a test moves it. StartAsync creates and starts it, Enter connects players, and
 * RestartAsync replaces the server while folder, clock and log stay. Disposing fails the test if
 * anything was logged.
 */
using System.Collections.Concurrent;
using System.Net.Http.Headers;
using Microsoft.Extensions.Time.Testing;
using Murvel.Worlds;

namespace Murvel.Server.Tests.Company;

/// <summary>A server with clans, and a clock that the test moves.</summary>
/// <param name="design">Laid over the content.</param>
public sealed class TestClans(string? design) : IAsyncDisposable
{
    private const string Key = "the operator's key";

    private GameServer _server = null!;

    public string Folder { get; } = Directory.CreateTempSubdirectory("murvel").FullName;

    /// <summary>What the server has logged; there should be nothing.</summary>
    public ConcurrentQueue<string> Failures { get; } = new();

    public FakeTimeProvider Time { get; } = new(new DateTimeOffset(2027, 3, 30, 12, 0, 0, TimeSpan.Zero));

    /// <summary>
    /// Changes with each restart, so ask for it anew instead of keeping it.
    /// </summary>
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
        // Runs when the old server has let go of the folder and the new one hasn't opened it.
        whileDown?.Invoke();
        // The high account limit keeps the still clock from holding back new players.
        _server = await GameServer.StartAsync(new GameServerOptions
        {
            DataFolder = Folder, Design = TestContent.Load(design), Time = Time, NewAccountsPerMinute = int.MaxValue, Log = Failures.Enqueue,
            OperatorKey = Key,
        });
    }

    /// <summary>Connects a player and waits for the login.</summary>
    public ClanPlayer Enter(string name) => new ClanPlayer(() => Server.Address, name).Connect();

    /// <summary>Speaks as the operator.</summary>
    public async Task TellAsync(string action, params (string Name, string Value)[] fields)
    {
        using var http = new HttpClient();
        http.DefaultRequestHeaders.Authorization = new AuthenticationHeaderValue("Bearer", Key);
        var form = new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Name, field.Value)));
        (await http.PostAsync(new Uri(Server.Address, "operator/" + action), form)).EnsureSuccessStatusCode();
    }

    public async ValueTask DisposeAsync()
    {
        // The check comes last, so that failures during shutdown count and the folder is gone even
        // if it fails.
        await _server.DisposeAsync();
        Directory.Delete(Folder, recursive: true);
        Assert.Empty(Failures);
    }
}
