/*
 * Pushes a finished cave run through FinishChallenge; each failure plans another SendFinish after
 * the current timeout and lengthens the next one, and a success resets it.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Challenges;

/// <summary>Sends a finished run, with growing pauses, until the server has it.</summary>
public sealed class SpiritCaveLadderFinishBackgroundManager(SpiritCaveLadderManager cave, ServerLine line)
{
    private readonly ProgressiveTimeOut _progressiveTimeOut = ProgressiveTimeOut.Create();
    private Action<bool>? _onPushComplete;

    public bool IsPushing { get; private set; }

    /// <summary>It is called once, when the running push ends.</summary>
    public void AddOnPushCompleteCallback(Action<bool> callback) => _onPushComplete += callback;

    public void SendFinish()
    {
        if (IsPushing || !cave.Model.IsChallengeFinished)
            return;

        // Set before the call, because FinishChallenge may call back at once, for instance with
        // false while another request is pending.
        IsPushing = true;
        cave.FinishChallenge(OnPushed);
    }

    public void SendFinishLater()
    {
        line.Later(_progressiveTimeOut.CurrentTimeOut, SendFinish);
        _progressiveTimeOut.SetNextTimeoutStage();
    }

    private void OnPushed(bool success)
    {
        IsPushing = false;
        if (success)
        {
            _progressiveTimeOut.Reset();
        }
        else
        {
            SendFinishLater();
        }

        (var waiting, _onPushComplete) = (_onPushComplete, null);
        // The field is already empty here, so a callback added meanwhile waits for the next push.
        waiting?.Invoke(success);
    }
}
