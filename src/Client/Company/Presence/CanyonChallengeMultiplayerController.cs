/*
 * Suspends the net controller while a canyon challenge runs and resumes it at the end. The
 * constructor sets everything up, and only if the battle is at the challenge's location.
 */
using Murvel.Client.Places;
using Murvel.Model.Challenges;

namespace Murvel.Client.Company;

/// <summary>A challenge is fought alone: while it runs, the others in its place are not seen.</summary>
public sealed class CanyonChallengeMultiplayerController : BattleBehaviour
{
    public CanyonChallengeMultiplayerController(BattleController battle, NetController netController) : base(battle)
    {
        if (battle.Location.Description.Id != World.References.CanyonChallengeDescription.Location)
            return;

        Listen(Challenge, nameof(CanyonChallengeModel.OnChallengeStart), netController.Suspend);
        Listen(Challenge, nameof(CanyonChallengeModel.OnChallengeFinish), netController.Resume);
        // A challenge may already be running at this point, and its start event won't come again.
        if (CheckChallengeActive())
            netController.Suspend();
    }

    private CanyonChallengeModel Challenge => Player.CanyonChallengeModel;

    public bool CheckChallengeActive() => Challenge.IsChallengeActive(Player.Vips.Global.IsActive);
}
