namespace Murvel.Client.Characters;

/// <summary>A task of the defence challenge, which the game no longer has. Old data still loads, but its tree can't run.</summary>
public abstract class RetiredTask : BrkAction
{
    public override void OnAwake() => throw new NotSupportedException("Feature deprecated. Remove from behavior tree.");
}

public sealed class BrkDefenceChallengeActivate : RetiredTask;

public sealed class BrkDefenceChallengeCanJumpOver : RetiredTask;

public sealed class BrkDefenceChallengeGetState : RetiredTask;

public sealed class BrkDefenceChallengeRemoveHealth : RetiredTask;

public sealed class BrkDefenceChallengeTutorialEnableUi : RetiredTask;

public sealed class BrkDefenceChallengeLineHasPath : RetiredTask;

public sealed class BrkDefenceChallengePassedDefence : RetiredTask;
