/*
 * Signs a player in with a code that is typed on another device, while a fake "login.example"
 * plays the login network. Each test puts a handler into Network.Others, lets game time pass and
 * collects the outcomes in a list of results. One follows a code until it is accepted, the other
 * lets codes run out.
 */
using Murvel.Client.Support;

namespace Murvel.Client.Tests.Support;

public sealed class DeviceLoginTests
{
    private const string Code = """{ "code": "1", "user_code": "ODO-4711", "verification_uri": "https://login.example/device", "expires_in": 60 }""";

    /// <summary>The network doesn't say how often it may be asked.</summary>
    [Fact]
    public void ThePlayerIsSignedInOnceTheCodeIsTypedElsewhere()
    {
        using var play = PlaySession.AtHome();
        var (questions, isTyped, results) = (0, false, new List<bool>());
        play.Network.Others["login.example"] = (path, form) =>
        {
            questions += path.EndsWith("login_status") ? 1 : 0;
            // Until isTyped is set, the status question falls through to "no JSON", which the
            // service must take as "not yet" and ask again.
            return path switch
            {
                "/v2.6/device/login" => Code,
                "/v2.6/device/login_status" when isTyped && form.Contains("code=1") => """{ "access_token": "secret", "expires_in": 5000 }""",
                "/v2.3/me" when form.Contains("access_token=secret") => """{ "id": "42", "name": "Odo" }""",
                _ => "no JSON",
            };
        };
        var service = new FacebookDeviceSocialService(play.Game);
        service.Login(results.Add);
        var window = play.Window<FacebookDeviceAuthDialog>();
        play.Pass(20).Picture("device_login");
        Assert.InRange(questions, 2, 5);
        Assert.Empty(results);

        isTyped = true;
        play.UntilDone(() => results.Count > 0);
        Assert.Equal((true, "42", "secret"), (Assert.Single(results), service.GetSocialId(), service.GetToken()));
        Assert.False(window.IsShow);

        // With a token at hand the second login answers at once; no time passes between the call
        // and the check.
        service.Login(results.Add);
        Assert.Equal([true, true], results);
        service.Logout();
        Assert.False(service.IsLoggedIn());
    }

    [Fact]
    public void ACodeThatHasRunOutIsReplacedAndWithoutOneTheWindowCloses()
    {
        using var play = PlaySession.AtHome();
        var (codes, results) = (0, new List<bool>());
        // Only paths ending in "login" raise the counter, so status questions don't count. The
        // first two requests get a code, the third an empty reply.
        play.Network.Others["login.example"] = (path, _) => path.EndsWith("login") && ++codes < 3 ? Code : "";
        new FacebookDeviceSocialService(play.Game).Login(results.Add);
        // A code lives 60 seconds, so after 70 the second is in use and nothing is reported yet.
        // After 140 that one has run out as well, the third request brings none, and a single
        // false ends the login.
        play.Pass(70);
        Assert.Equal((2, 0), (codes, results.Count));

        play.Pass(70);
        Assert.Equal((3, 1), (codes, results.Count));
        Assert.False(results[0] || play.Game.IngameMaintenance.IsAnyActionInProgress);
    }
}
