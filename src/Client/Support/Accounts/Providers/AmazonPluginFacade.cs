using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>Asks for a store's account, one question of each kind at a time. Every question has an answer.</summary>
public sealed class AmazonPluginFacade(GameManager manager, IStoreAccount sdk)
{
    /// <summary>Seconds after the player's return to the game in which a login has to end.</summary>
    private const float ReturnTime = 2;

    /// <summary>Seconds for what needs no player.</summary>
    private const float AnswerTime = 10;

    /// <summary>In this run; a new one asks again.</summary>
    public bool IsAuthed { get; private set; }

    public void Auth(Action<bool> onLogin)
    {
        Action<string?> end = null!;
        end = manager.TakeAnswer<string?>(error =>
        {
            manager.OnApplicationFocus -= Watch;
            IsAuthed = error is null;
            if (error is null)
                manager.LogInfo("LOGIN::OK");
            else
                manager.Stage.Log.Warning("LOGIN::" + error);
            onLogin(IsAuthed);
        });
        manager.OnApplicationFocus += Watch;
        sdk.Authorize(end);

        void Watch() => manager.DeferredCall(ReturnTime, () => end("called manually"));
    }

    public void GetToken(Action<string?> onToken) => sdk.GetToken(manager.TakeAnswer(onToken, silence: null, AnswerTime));

    public void GetUserInfo(Action<UserInfo?> onUserInfo) => sdk.GetProfile(manager.TakeAnswer(onUserInfo, silence: null, AnswerTime));

    public void SignOut() => sdk.SignOut(manager.TakeAnswer<bool>(success =>
    {
        IsAuthed &= !success;
        manager.LogInfo(success ? "SIGNOUT::OK" : "SIGNOUT::FAIL");
    }));
}
