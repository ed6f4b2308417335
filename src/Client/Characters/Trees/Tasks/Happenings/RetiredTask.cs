/*
 * Holds tasks that keep their fields but have no behaviour of their own. They share one OnAwake,
 * which throws NotSupportedException, so a tree fails as soon as such a task awakes.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>A task of the defence challenge, which the game no longer has. Old data still loads, but its tree can't run.</summary>
public abstract class RetiredTask : BrkAction
{
    /// <summary>
    /// None of the subclasses below overrides this, so it holds for each of them.
    /// </summary>
    public override void OnAwake() => throw new NotSupportedException("Feature deprecated. Remove from behavior tree.");
}

/// <summary>
/// Its fields only give the values in old data a place to go; no code here reads them.
/// </summary>
public sealed class BrkDefenceChallengeActivate : RetiredTask
{
    public SharedString type = new();
    public SharedInt difficulty = new();
}

public sealed class BrkDefenceChallengeCanJumpOver : RetiredTask
{
    public SharedBrkCharacterModelVariable character = new();
    public SharedVector3List jumpStartPositions = new();
    public SharedVector3List jumpEndPositions = new();
}

public sealed class BrkDefenceChallengeGetState : RetiredTask
{
    public SharedInt waveIndex = new();
}

/// <summary>
/// Has no settings, so just the type is kept.
/// </summary>
public sealed class BrkDefenceChallengeRemoveHealth : RetiredTask;

public sealed class BrkDefenceChallengeTutorialEnableUi : RetiredTask
{
    public SharedBool stateUi = new();
    public SharedBool nextWaveButton = new();
}

public sealed class BrkDefenceChallengeLineHasPath : RetiredTask
{
    public SharedBrkCharacterModelVariable character = new();
    public SharedVector3 attackPoint = new();
}

public sealed class BrkDefenceChallengePassedDefence : RetiredTask
{
    public SharedBrkCharacterModelVariable character = new();
}
