using Murvel.Client.Core;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Challenges;

/// <summary>Starts and ends the runs of one challenge at the server, one request at a time. Callbacks are told whether it worked.</summary>
/// <param name="useCase">The lock with which the player waits for it.</param>
public abstract class ChallengeLadderManager(AbstractLadderManager ladders, string ladderViewId, object useCase)
{
    /// <summary>Characters; a run seldom takes more.</summary>
    private const int StateCapacity = 4096;

    private SaveBuffer? _saveBuffer;

    protected GameManager Manager => ladders.Line.Manager;

    protected World World => ladders.World;

    protected double Now => World.TsNow.Now;

    protected object UseCase => useCase;

    protected LadderModel? Ladder => ladders.GetLadderModelByViewId(ladderViewId);

    protected bool IsRequestPending { get; private set; }

    /// <summary>The run has its scores from the server.</summary>
    protected abstract bool IsConfigured { get; }

    /// <summary>The fighting is over.</summary>
    protected abstract bool IsFinished { get; }

    /// <summary>The record is closed.</summary>
    protected abstract bool IsComplete { get; }

    public void StartChallenge(Action<bool>? callback)
    {
        if (!IsRequestPending && IsConfigured)
            callback?.Invoke(true);
        else if (!IsRequestPending && RequireLadder() is { } ladder)
            SendStart(ladder, ladder.State.IsRunning, callback);
        else
            callback?.Invoke(false);
    }

    /// <summary>
    /// Sends a finished run. One that was never started at the server, or whose scores a restart has lost, is started first. While the
    /// fighting goes on there is nothing to send, and nobody is called back.
    /// </summary>
    public void FinishChallenge(Action<bool>? callback)
    {
        if (IsRequestPending)
            callback?.Invoke(false);
        else if (IsFinished && (IsConfigured || IsComplete))
            SendFinish(callback);
        else if (IsFinished)
            StartChallenge(OnStarted);

        void OnStarted(bool success)
        {
            if (success)
                SendFinish(callback);
            else
                callback?.Invoke(false);
        }
    }

    /// <param name="isRunning">The run counts for the ladder, also if its season ends before the server has answered.</param>
    protected abstract void SendStart(LadderModel ladder, bool isRunning, Action<bool>? callback);

    protected abstract void SendFinish(Action<bool>? callback);

    /// <summary>If there is none, the server is asked for it.</summary>
    protected LadderModel? RequireLadder()
    {
        if (Ladder is null)
            ladders.PollingManager.Poll(force: true);
        return Ladder;
    }

    /// <summary>A run as the server reads it.</summary>
    protected string Serialize<T>(Action<ISerializeWriter, T> writer, T state)
    {
        var buffer = _saveBuffer ??= SaveBuffer.AsObfuscationStringBuffer(StateCapacity, jsonWriter: true);
        buffer.Clear();
        writer(buffer.Writer!, state);
        return buffer.JsonAsString();
    }

    /// <param name="waitDelay">Seconds until the player sees that the game waits; null to go on playing.</param>
    /// <param name="purpose">What the reply is for, as the log is to say if it is damaged.</param>
    /// <param name="apply">Takes an accepted reply, and tells whether it was of use.</param>
    protected void Request(
        CommandType command, string purpose, string? challengeState, float? waitDelay, Func<RawNode, bool> apply, Action<bool>? callback)
    {
        IsRequestPending = true;
        if (waitDelay is { } delay)
            Manager.IngameMaintenance.AddActionInProgress(useCase, delay);

        ladders.Send(command, challengeState is null ? [] : new() { ["challenge_state"] = challengeState }, reply =>
        {
            IsRequestPending = false;
            if (waitDelay is not null)
                Manager.IngameMaintenance.RemoveActionInProgress(useCase);

            var success = reply is not null && TryApply(purpose, reply, apply);
            callback?.Invoke(success);
        });
    }

    /// <summary>What can't be read is logged and of no use.</summary>
    protected bool TryApply(string purpose, RawNode reply, Func<RawNode, bool> apply)
    {
        try
        {
            return apply(reply);
        }
        catch (Exception e)
        {
            ladders.Line.Log.Exception(
                new LadderException($"unable to {purpose} from response:{JSONUtil.ToJsonText(reply, minify: true)}", e));
            return false;
        }
    }
}
