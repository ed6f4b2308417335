using Murvel.Shared.Data;

namespace Murvel.Model.Challenges;

/// <summary>A phase of a ladder, in seconds of the server's clock.</summary>
public sealed class LadderState(LadderStateType stateType, double startTs, double endTs)
{
    public LadderStateType StateType { get; } = stateType;

    public double StartTs { get; } = startTs;

    public double EndTs { get; } = endTs;

    /// <summary>When it came from the server.</summary>
    public double SyncTs { get; private set; }

    /// <summary>Runs count for the ladder.</summary>
    public bool IsRunning => StateType is LadderStateType.Qualification or LadderStateType.Participation;

    public void SetSyncTs(double now) => SyncTs = now;

    public bool IsStateEnded(double now) => StateType != LadderStateType.Undefined && now >= EndTs;
}
