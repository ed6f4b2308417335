/*
 * Tests how the game comes by the key of its account: from the profile if it is there, and
 * otherwise by a login. Each test puts a profile into the authentication step, runs frames until
 * the step is done and then looks at the requests the road has recorded.
 */
using Murvel.Client.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Core;

public sealed class AuthenticationTests : IDisposable
{
    private const string Config = """
        {
          "maintenance": {}, "build_numbers": {}, "update_available": {}, "external_resources": {}, "auth_urls": ["http://127.0.0.1/auth/"],
          "battle_urls": ["b"], "main_urls": ["m"], "main_v2_urls": ["v"], "tracking_urls": ["t"], "chat_urls": ["c"],
          "server_trader_urls": ["s"], "ping_urls": ["p"]
        }
        """;

    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;
    private readonly TestGame _game;

    public AuthenticationTests() => _game = new TestGame(new Uri("http://127.0.0.1/"), _folder);

    public void Dispose()
    {
        _game.Kill();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void AKnownAccountNeedsNoServer()
    {
        var step = Authenticate(new PlayerData { Uid = "u1", Auth = "k", IdUser = "p" });
        _game.Until(() => step.IsDone);
        Assert.Equal(new AuthData("u1", "k"), step.Value);
        // The account that was used also enters the history, together with its IdUser.
        Assert.Equal(["u1:profile_data,p"], _game.AuthenticationManager.GetUidHistory());
        Assert.Empty(_game.Road.Sent);
    }

    [Fact]
    public void AnAccountWithoutItsKeyGetsANewOneOnceTheServerIsThere()
    {
        // The request fails before it reaches a server, so the game shows its message and the step
        // must stay open until the player retries.
        _game.Road.Troubles = _ => new Trouble(TroubleKind.Away);
        var step = Authenticate(new PlayerData { Uid = "u1" });
        _game.Until(() => _game.IsShown);
        Assert.False(step.IsDone);

        _game.Road.Troubles = _ => Trouble.Reply("""{"uid":"u2","auth":"k2"}""");
        _game.PressRetry();
        _game.Until(() => step.IsDone);
        Assert.Equal(new AuthData("u2", "k2"), step.Value);
        // The road records a command before it applies the trouble, so the failed login counts
        // too: one before the retry and one after it.
        Assert.Equal(["login", "login"], _game.Road.Sent);
    }

    private AsyncValue<AuthData> Authenticate(PlayerData player)
    {
        // Both inputs finish as soon as they are run, without files or requests, so what the road
        // records comes from the authentication itself.
        var config = new AsyncValue<ServerConfig>("config", step => step.Finish(new ServerConfig("gpgs", JSONUtil.ReadJsonUnwrap(Config), 1)), null);
        var profile = new AsyncValue<ProfileData>("profile", step => step.Finish(new ProfileData { Player = player }), null);
        var step = _game.AuthenticationManager.CreateGetAuth(config, profile);
        _game.AsyncDataUpdater.Require(step);
        return step;
    }
}
