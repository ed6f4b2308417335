using Murvel.Client.Core;

namespace Murvel.Client.Places;

/// <summary>For a challenge that can't go on without the player. Where it isn't held, nobody expects to go on with it.</summary>
public abstract class ChallengeLocationLeaveHandler(GameManager manager) : GlobalMapLocationLeaveHandler(manager)
{
    protected abstract bool IsActive { get; }

    /// <summary>The place where it is held.</summary>
    protected abstract string ChallengeLocationId { get; }

    public sealed override bool TryLeaveLocation()
    {
        if (!IsActive)
            return true;
        if (CurrentLocationId != ChallengeLocationId)
        {
            EndChallenge();
            return true;
        }

        Question?.ShowConfirmCancel("ui_canyon_challenge_leave_question_header", "ui_canyon_challenge_leave_question_text", () =>
        {
            EndChallenge();
            CallConfirm();
        });
        return false;
    }

    protected abstract void EndChallenge();
}
