/*
 * Runs the sign-in of three platform accounts with the test class itself as the fake behind them:
 * it is the games service, the game center, the store account and the server's verifier at once.
 * Options hands this one object to both client and server, so the fields set by a test steer what
 * each side sees. The fakes write what they are asked into _questions and mostly reply through
 * Answer, which calls back twice from a foreign thread. The tests therefore also check that the
 * client copes with repeated replies.
 */
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Server.Support;
using Murvel.Shared.Network;

namespace Murvel.Client.Tests.Support;

/// <summary>The accounts of the platforms, which answer on another thread and twice.</summary>
public sealed class SignInProviderTests : IGameServices, IGameCenter, IStoreAccount, ISignInVerifier
{
    /// <summary>
    /// Holds sign-in requests and the achievements of the games service in the order they arrive;
    /// tests compare both its length and its entries.
    /// </summary>
    private readonly List<string> _questions = [];
    private bool _isSignedIn;
    /// <summary>
    /// Starts as true, so that finding it false proves that the client has called SetDebugLog.
    /// </summary>
    private bool _isTalkative = true;
    private int _activations;

    /// <summary>The player says no, or isn't there to say anything.</summary>
    private bool _refuses;
    /// <summary>
    /// While null, GetToken gives out "proof"; otherwise it gives no token and this text as the
    /// error.
    /// </summary>
    private string? _storeError;

    /// <summary>The question that the player hasn't answered yet.</summary>
    private Action? _decide;

    string IGameServices.PlayerId => "odo";

    string IGameServices.PlayerName => "Odo";

    bool IGameServices.IsAuthenticated => _isSignedIn;

    /// <summary>
    /// Differs from the legacy id on purpose: the tests expect "odo" as the stored id and the
    /// verifier accepts nothing else, so the client has to send the legacy one.
    /// </summary>
    string IGameCenter.PlayerId => "new odo";

    string IGameCenter.LegacyPlayerId => "odo";

    string IGameCenter.PlayerName => "Odo";

    bool IGameCenter.IsAuthenticated => _isSignedIn;

    [Theory]
    [InlineData(TypeSocial.GPGS, SocialPlatform.Android, TypeSocial.GPGS)]
    [InlineData(TypeSocial.Amazon, SocialPlatform.Android, TypeSocial.Amazon)]
    [InlineData(TypeSocial.GameCenter, SocialPlatform.IPhone, TypeSocial.GameCenter)]
    public void TheAccountBringsTheProgressToAnotherDevice(TypeSocial store, SocialPlatform platform, TypeSocial provider)
    {
        using var first = PlaySession.AtHome(options: Options(store, platform));
        Assert.Equal((provider, "odo"), (first.Game.SocialServices.PlatformService!.Type, first.Game.SocialConnect!.GetId(provider)));
        Assert.Equal("Odo", first.Game.SocialConnect.Data[provider].Name);
        // The store's profile carries a mail address, which must not reach the log.
        Assert.DoesNotContain(first.Log, static line => line.Contains("odo@barge.example"));
        var uid = first.Game.PlayerUid;
        Assert.Equal(uid, first.Restart().Game.PlayerUid);

        // Both sessions share this fake, so the flag is cleared to make the second device sign in
        // by itself.
        _isSignedIn = false;
        using var second = new PlaySession(Options(store, platform) with { Beside = first });
        // The wait ends only when the second device has loaded the game with the first one's uid.
        second.UntilDone(() => second.Game is { LoadCompleted: true } && second.Game.PlayerUid == uid).UntilPlaying();
        Assert.True(second.Game.SocialServices.PlatformService!.IsConnected);
    }

    /// <summary>
    /// The last number is how often the player is asked during the start when the answer is no:
    /// three times for Amazon, once for the other two.
    /// </summary>
    [Theory]
    [InlineData(TypeSocial.GPGS, SocialPlatform.Android, 1)]
    [InlineData(TypeSocial.Amazon, SocialPlatform.Android, 3)]
    [InlineData(TypeSocial.GameCenter, SocialPlatform.IPhone, 1)]
    public void WhoRefusesPlaysWithoutAnAccount(TypeSocial store, SocialPlatform platform, int questions)
    {
        _refuses = true;
        // The refusal is logged as an error by two of the providers, and the session has to be
        // told which text to expect; for GPGS none is expected.
        var error = store switch { TypeSocial.GameCenter => "auth failed with error", TypeSocial.Amazon => "LOGIN::", _ => null };
        using var play = PlaySession.AtHome(options: Options(store, platform) with { ExpectedError = error });
        Assert.Equal((questions, false), (_questions.Count, play.Game.SocialServices.PlatformService!.IsConnected));
        if (store != TypeSocial.GPGS)
            return;

        // It is remembered, until the player asks for it.
        play.Restart();
        // The count hasn't grown over the restart, so the stored refusal kept the client from
        // asking again.
        Assert.Equal(questions, _questions.Count);
        _refuses = false;
        SocialServiceResponse? response = null;
        // Bind is the player's own wish and so asks in spite of the remembered refusal.
        play.Game.SocialServices.PlatformService!.UpdateService(answer => response = answer, SocialOp.Bind);
        play.UntilDone(() => response is not null);
        // The achievements are reported right after it.
        Assert.Equal((SocialServiceResponse.Ok, "interactive"), (response, _questions[questions]));
        // The fake reports success twice, yet the service is activated once.
        Assert.Equal((1, false), (_activations, _isTalkative));
    }

    [Fact]
    public void AtTheStartThePlayerMayThinkItOver()
    {
        // Refusing during the start leaves the session without an account, so that the AutoBind
        // below has something to ask.
        _refuses = true;
        using var play = PlaySession.AtHome(options: Options(TypeSocial.Amazon, SocialPlatform.Android) with { ExpectedError = "LOGIN::" });
        // Any value but null makes Authorize put its answer aside here instead of giving it, so
        // this empty action only switches the waiting on.
        _decide = static () => { };
        SocialServiceResponse? response = null;
        play.Game.SocialServices.PlatformService!.UpdateService(answer => response = answer, SocialOp.AutoBind);
        play.Pass(60);
        Assert.Null(response);

        // The stored answer reads _refuses when it runs, so changing it now turns the outcome into
        // a yes.
        _refuses = false;
        _decide();
        play.UntilDone(() => response is not null);
        Assert.Equal(SocialServiceResponse.Ok, response);
    }

    [Fact]
    public void AnAchievementIsReportedAsFarAsItHasCome()
    {
        using var play = PlaySession.AtHome(options: Options(TypeSocial.GPGS, SocialPlatform.Android));
        var service = new GpgsSocialService(play.Game, this);
        // The sign-in at the start has left entries that would spoil the comparison below.
        _questions.Clear();
        // Only a new highest value goes out: 50 is sent, 40 and the second 50 are dropped, 75 is
        // sent.
        foreach (var progress in new[] { 50, 40, 50, 75 })
            service.ReportAchievementProgress("first_steps", progress, null);
        play.Frames();
        Assert.Equal(["first_steps 50", "first_steps 75"], _questions);

        // A new service on the same game is still expected to know of the 75, so 60 is answered
        // without a report.
        new GpgsSocialService(play.Game, this).ReportAchievementProgress("first_steps", 60, (isOk, text) => Assert.Equal("already reported", text));
    }

    /// <summary>The player may leave the window of the store, which then never answers.</summary>
    [Fact]
    public void ALoginThatThePlayerHasLeftEnds()
    {
        using var play = PlaySession.AtHome(options: new() { ExpectedError = "LOGIN::called manually" });
        var answers = new List<bool>();
        new AmazonPluginFacade(play.Game, new SilentStore()).Auth(answers.Add);
        play.Pass(5);
        Assert.Empty(answers);

        // Coming back to the game is the sign that the store's window is gone. Before it, five
        // seconds bring no answer; after it, the login fails within three.
        play.Stage.Notify(Murvel.Platform.Objects.ApplicationEvent.FocusGained);
        play.Pass(3);
        Assert.Equal([false], answers);
    }

    [Fact]
    public void WhatTheStoreFailsAtIsLogged()
    {
        _storeError = "no network";
        using var play = PlaySession.AtHome(options: new() { ExpectedError = "TOKEN::no network" });
        var tokens = new List<string?>();
        var store = new AmazonPluginFacade(play.Game, this);
        // The token is asked for only after the login has answered. Though the fake answers each
        // call twice, one null is expected in the list.
        store.Auth(_ => store.GetToken(tokens.Add));
        play.UntilDone(() => tokens.Count > 0);
        Assert.Equal([null], tokens);
    }

    void IGameServices.SetDebugLog(bool isEnabled) => _isTalkative = isEnabled;

    void IGameServices.Activate() => _activations++;

    void IGameServices.Authenticate(bool interactive, Action<SignInStatus> onEnd)
    {
        _questions.Add(interactive ? "interactive" : "silent");
        // Set before the answer goes out, so that a callback which reads IsAuthenticated finds the
        // new state.
        _isSignedIn = !_refuses;
        Answer(() => onEnd(_refuses ? SignInStatus.Canceled : SignInStatus.Success));
    }

    void IGameServices.RequestServerSideAccess(Action<string?> onCode) => Answer(() => onCode("proof"));

    void IGameServices.ReportProgress(string achievementId, double progress, Action<bool> onEnd)
    {
        _questions.Add($"{achievementId} {progress}");
        onEnd(true);
    }

    void IGameCenter.Connect(Action<GameCenterConnectResult> onEnd)
    {
        _questions.Add("connect");
        _isSignedIn = !_refuses;
        Answer(() => onEnd(new(!_refuses, _refuses ? "no" : "")));
    }

    /// <summary>
    /// The client has to turn these values into text for the server: the bytes of "proof" become
    /// "cHJvb2Y=", the single byte 1 becomes "AQ==", and the largest ulong shows that the timestamp
    /// isn't squeezed into a signed number.
    /// </summary>
    void IGameCenter.GenerateVerificationSignature(Action<GameCenterSignatureResult> onEnd) =>
        Answer(() => onEnd(new("https://keys.example", "proof"u8.ToArray(), [1], ulong.MaxValue, "")));

    void IGameCenter.ReportProgress(string achievementId, double progress, Action<bool> onEnd) => onEnd(true);

    void IStoreAccount.Authorize(Action<string?> onEnd)
    {
        _questions.Add("authorize");
        if (_decide is null)
            Decide();
        else
            _decide = Decide;

        void Decide() => Answer(() => onEnd(_refuses ? "no" : null));
    }

    void IStoreAccount.GetToken(Action<StoreAnswer<string>> onEnd) => Answer(() => onEnd(_storeError is null ? new("proof") : new(null, _storeError)));

    void IStoreAccount.GetProfile(Action<StoreAnswer<UserInfo>> onEnd) => Answer(() => onEnd(new(new UserInfo("odo", "Odo", "odo@barge.example"))));

    void IStoreAccount.SignOut(Action<bool> onEnd) => Answer(() => onEnd(true));

    /// <summary>
    /// Accepts the plain "proof" of the games service and the store, or the game center's signature
    /// with exactly the salt and timestamp given above.
    /// </summary>
    Task<bool> ISignInVerifier.VerifyAsync(SignInProof proof, CancellationToken late) =>
        Task.FromResult(proof.SocialUid == "odo" && (proof.Key is "proof" || proof is { Key: "cHJvb2Y=", Salt: "AQ==", Timestamp: "18446744073709551615" }));

    /// <summary>
    /// Calls back twice on a new thread and waits for it, so both calls are over before the asking
    /// method returns. The client must bring the answer to its own thread and act on it once.
    /// </summary>
    private static void Answer(Action answer)
    {
        var thread = new Thread(() =>
        {
            answer();
            answer();
        });
        thread.Start();
        thread.Join();
    }

    /// <summary>
    /// The server gets this object as verifier under each provider's name, while the client's store
    /// type and platform decide which of the three fakes is used.
    /// </summary>
    private PlayOptions Options(TypeSocial store, SocialPlatform platform) => new()
    {
        Server = server => server with { SignIns = new Dictionary<string, ISignInVerifier> { ["google"] = this, ["amazon"] = this, ["gc"] = this } },
        Settings = all => all with
        {
            ConfiguredSocialType = store,
            Platform = platform,
            Outside = new() { GameServices = this, GameCenter = this, StoreAccount = this },
        },
    };

    /// <summary>
    /// Takes each request and never calls back, like a store window that was left.
    /// </summary>
    private sealed class SilentStore : IStoreAccount
    {
        public void Authorize(Action<string?> onEnd)
        {
        }

        public void GetToken(Action<StoreAnswer<string>> onEnd)
        {
        }

        public void GetProfile(Action<StoreAnswer<UserInfo>> onEnd)
        {
        }

        public void SignOut(Action<bool> onEnd)
        {
        }
    }
}
