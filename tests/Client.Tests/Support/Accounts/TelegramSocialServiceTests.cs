/*
 * Drives the messenger login with the test class as its dialog. LoginSocial shows a request guid
 * through ITelegramDialog, the player's reply comes from Answer, and the server's reply is put in
 * place of the network by Road.Troubles. Results, shown guids and the progress flag are gathered
 * in fields that the tests read.
 */
using Murvel.Client.Tests.Core;
using Murvel.Client.Support;
using Murvel.Platform.Storage;

namespace Murvel.Client.Tests.Support;

public sealed class TelegramSocialServiceTests : ITelegramDialog, IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;
    private readonly TestGame _game;
    private readonly List<string> _shown = [];
    private readonly List<bool> _results = [];
    private bool _inProgress;

    public TelegramSocialServiceTests() => _game = new TestGame(new Uri("http://127.0.0.1/"), _folder)
    {
        UserUrls = { AuthUrl = "http://127.0.0.1/auth/" },
    };

    /// <summary>What the player answers; none yet.</summary>
    private bool? Answer { get; set; } = true;

    /// <summary>
    /// The game is ended before its folder is deleted, since it works with files in there.
    /// </summary>
    public void Dispose()
    {
        _game.Kill();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void LinksTheAccountThatConfirmedTheRequest()
    {
        // The id comes as a JSON number here and as a string in the restart test; the service has
        // to read both.
        _game.Road.Troubles = _ => Trouble.Reply("""{"id":12345}""");
        var service = Start();
        service.LoginSocial(_results.Add);
        Assert.True(_inProgress);
        _game.Until(() => _results.Count > 0);
        Assert.Equal(("12345", false, 32), (service.GetSocialId(), _inProgress, _shown[0].Length));

        IReadOnlyDictionary<string, string>? proof = null;
        service.GetSocialAuthDataAndLoginIfNeed(fields => proof = fields);
        Assert.Equal("telegram 12345", string.Join(' ', proof!.Values));
    }

    [Fact]
    public void FailsWhenThePlayerDeclinesOrTheServerKnowsNothing()
    {
        Answer = false;
        var service = Start();
        service.LoginSocial(_results.Add);
        Answer = true;
        // From here the server can't be reached, so the second failure comes from the network and
        // not from the player.
        _game.Road.Troubles = _ => new Trouble(TroubleKind.Away);
        service.LoginSocial(_results.Add);
        _game.Until(() => _results.Count > 1);
        // Three more seconds would bring to light a late or repeated result. The two guids differ,
        // so a declined request isn't taken up again.
        _game.Play(3);
        Assert.Equal([false, false], _results);
        Assert.Equal(2, _shown.Distinct().Count());
    }

    /// <summary>
    /// The limit lies between the rows: after 299 seconds the old request goes on and nothing new
    /// is shown, after 301 a second one appears.
    /// </summary>
    [Theory]
    [InlineData(299, 1)]
    [InlineData(301, 2)]
    public void ARestartGoesOnWithARequestThatIsYoungEnough(int secondsLater, int shown)
    {
        // With null the dialog never answers, which leaves the request open for the next service.
        Answer = null;
        _game.Road.Troubles = _ => Trouble.Reply("""{"id":"7"}""");
        Start().LoginSocial(_results.Add);
        _game.Play(secondsLater, frameTime: 1);
        // Start builds new preferences over the same file, as a restart would, so the open request
        // has to be found there.
        Start().LoginSocial(_results.Add);
        Assert.Equal(shown, _shown.Count);
    }

    [Fact]
    public void TheLocalServiceIsLoggedInAndYetReportsNoSuccess()
    {
        var service = new LocalSocialService();
        service.LoginSocial(_results.Add);
        Assert.Equal((false, true), (_results[0], service.IsLoggedIn()));
    }

    void ITelegramDialog.Show(string requestGuid, Action<bool> onResult)
    {
        _shown.Add(requestGuid);
        if (Answer is { } answer)
            onResult(answer);
    }

    void ITelegramDialog.SetInProgress(bool inProgress) => _inProgress = inProgress;

    private TelegramSocialService Start() =>
        new(_game, new Preferences(Path.Combine(_folder, "preferences.json"), _game.Stage.Log), this);
}
