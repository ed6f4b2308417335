using Murvel.Client.Places;

namespace Murvel.Client.Company;

/// <summary>A challenge is fought alone: while it runs, the others in its place are not seen.</summary>
public sealed class CanyonChallengeMultiplayerController : BattleBehaviour
{
    public CanyonChallengeMultiplayerController(BattleController battle, NetController netController) : base(battle)
    {
        var challenge = Player.CanyonChallengeModel;
        if (battle.Location.Description.Id != World.References.CanyonChallengeDescription.Location)
            return;

        Listen(challenge, nameof(challenge.OnChallengeStart), netController.Suspend);
        Listen(challenge, nameof(challenge.OnChallengeFinish), netController.Resume);
        if (challenge.IsChallengeActive(Player.Vips.Global.IsActive))
            netController.Suspend();
    }
}
