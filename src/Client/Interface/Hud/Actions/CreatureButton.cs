using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Places;

namespace Murvel.Client.Interface;

/// <summary>A button for meeting creatures. At home, where there are mostly none, it stays away until one comes.</summary>
public abstract class CreatureButton : BattleHudPart
{
    private bool _isOfUse;

    protected override void OnInit()
    {
        Listen(Targets, nameof(PlayerTargetDetection.OnEnemyVisionChange), (GameCharacterController? _) => Appear(false));
        Listen(Player.Invasion, nameof(InvasionModel.OnStateChanged), () => Appear(false));
        Appear(!Battle.IsHome);
    }

    protected void Appear(bool isOfUse)
    {
        _isOfUse |= isOfUse || Player.Invasion.IsUnderAttack || Targets.EnemyTarget is not null;
        SetWanted(_isOfUse);
    }
}
