/*
 * Tests a whole server through its requests: accounts and keys, saves, packages, and the addresses
 * it tells to clients, besides the parsing of its arguments. TestServer starts it before each test
 * and stops it after, and some tests start another one with other options. OwnGameServerTests
 * inherits these tests and runs them again without a port, by overriding HasPort, and adds two of
 * its own.
 */
using System.Net;
using System.Net.Sockets;
using System.Text.Json.Nodes;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Tests;

public class GameServerTests : IAsyncLifetime
{
    private TestServer _server = null!;

    /// <summary>
    /// Read in InitializeAsync, after construction, so the override of a derived class is in force.
    /// </summary>
    protected virtual bool HasPort => true;

    public async ValueTask InitializeAsync() => _server = await TestServer.StartAsync(hasPort: HasPort);

    public ValueTask DisposeAsync()
    {
        GC.SuppressFinalize(this);
        return _server.DisposeAsync();
    }

    [Fact]
    public async Task AnAccountOpensOnlyWithItsKeyAlsoAfterARestart()
    {
        var account = await _server.LoginAsync();
        await _server.RestartAsync();
        Assert.Equal("ok", (string?)(await _server.PostAsync(account + "get_session_token"))["result"]);
        // The key is the last part of the address, so this adds a digit to it and makes a wrong
        // one.
        Assert.Equal("access denied", (string?)(await _server.PostAsync(account.TrimEnd('/') + "0/get_session_token"))["error"]);
        Assert.Equal("unknown command", (string?)(await _server.PostAsync(account + "login"))["error"]);
    }

    [Fact]
    public async Task APlayerOfALostServerIsTakenIn()
    {
        // The server has never seen this account and takes it in with the key it brings; from then
        // on another key is refused. The name holds escaped slashes and would lead out of the
        // folder if used as a path.
        await _server.StartSessionAsync("main/..%2F..%2Fold/key/");
        await _server.SaveAsync("main/..%2F..%2Fold/key/", [1], 1);
        Assert.Equal("ok", (string?)(await _server.PostAsync("main/..%2F..%2Fold/key/get_meta"))["result"]);
        Assert.Equal("access denied", (string?)(await _server.PostAsync("main/..%2F..%2Fold/other/get_meta"))["error"]);
        Assert.All(Directory.GetFiles(_server.Folder, "*", SearchOption.AllDirectories),
            file => Assert.Matches("/data/(players/|server.(db|lock)|clock)", file));
    }

    [Fact]
    public async Task ALargeSaveComesBackAsItWasSent()
    {
        // 614,400 random bytes, or 819,200 characters as Base64.
        var save = new byte[600 * 1024];
        Random.Shared.NextBytes(save);
        var account = await _server.LoginAsync();
        Assert.Equal("ok", (string?)(await _server.SaveAsync(account, save, 1))["result"]);
        Assert.Equal(Convert.ToBase64String(save), (string?)(await _server.PostAsync(account + "get"))["data"]);
    }

    [Fact]
    public async Task ServesPackagesByTheHashOfTheirBytes()
    {
        byte[] package = [1, 2, 3];
        // The package is put there after the server has started, so the server must look for it
        // when asked.
        Directory.CreateDirectory(_server.Packages);
        await File.WriteAllBytesAsync(Path.Combine(_server.Packages, "references.bytes"), package);
        Assert.Equal($"{BinaryHash.Hash(package)}", await _server.GetAsync("revision/references/1381"));
        Assert.Equal("\u0001\u0002\u0003", await _server.GetAsync("static/references/1381/references.bytes?revision=1"));
        // GetAsync gives the status as text. An escaped path to another folder and a package that
        // isn't there are answered alike.
        Assert.Equal("404", await _server.GetAsync("revision/..%2Fdata/1381"));
        Assert.Equal("404", await _server.GetAsync("static/patch_notes/1381/patch_notes.bytes"));
    }

    /// <summary>
    /// Port numbers end at 65535, and an option without its value is refused like one with a bad
    /// value.
    /// </summary>
    [Theory]
    [InlineData("--host", "example.org")] // Not an address: it would open the server to everybody.
    [InlineData("--port", "99999")]
    [InlineData("--port")]
    [InlineData("--new-accounts", "0")]
    [InlineData("-v", "1")]
    public void RefusesArgumentsThatMakeNoSense(params string[] arguments) =>
        Assert.Throws<FormatException>(() => GameServerOptions.Parse(arguments));

    [Fact]
    public async Task TellsTheTimeAndWhereAllIs()
    {
        Assert.InRange(long.Parse(await _server.GetAsync("ping")) - DateTimeOffset.UtcNow.ToUnixTimeSeconds(), -5, 5);
        foreach (var path in new[] { "public/config/get_config/1.0.0", "static/client_config.json" })
            Assert.Equal($"{_server.Address}main/", (string?)JsonNode.Parse(await _server.GetAsync(path))!["main_urls"]![0]);
    }

    [Fact]
    public async Task BehindAProxyItNamesTheAddressOfThat()
    {
        // The path of the public address is kept in front of main and presence, and https becomes
        // wss for the latter.
        await using var server = await TestServer.StartAsync(options => options with { PublicUrl = new Uri("https://example.org/game/") });
        var config = await server.GetAsync("public/config/get_config/1.0.0");
        Assert.Contains("\"https://example.org/game/main/\"", config);
        Assert.Contains("\"wss://example.org/game/presence\"", config);
        Assert.DoesNotContain("127.0.0.1", config);
    }
}

/// <summary>The same for the game that brings the server along.</summary>
public sealed class OwnGameServerTests : GameServerTests
{
    protected override bool HasPort => false;

    /// <summary>The game asks once, and doesn't wait for the ports.</summary>
    [Fact]
    public async Task TheChatIsKnownBeforeItsPortIsOpen()
    {
        using var chat = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        // Bound but not listening: port 0 lets the system choose a free number, and the config
        // must name it before anyone can connect.
        chat.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        var port = ((IPEndPoint)chat.LocalEndPoint!).Port;
        await using var server = await TestServer.StartAsync(options => options with { BoundSockets = [chat], ChatPort = port }, hasPort: false);
        var config = JsonNode.Parse(await server.GetAsync("static/client_config.json"))!;
        Assert.True((bool?)config["chat_enabled"]);
        Assert.EndsWith($":{port}", (string?)config["chat_urls"]![0]);
    }

    [Fact]
    public async Task AServerWithoutPackagesHasTheHelpOfItsContent()
    {
        await using var server = await TestServer.StartAsync(options => options with { PackagesFolder = null });
        Assert.Contains("privacy", await server.GetAsync("help/English/articles/1"), StringComparison.OrdinalIgnoreCase);
    }
}
