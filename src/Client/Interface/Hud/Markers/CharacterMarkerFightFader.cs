using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Fades the names and signs below it while the player fights: they would cover the enemy.</summary>
public sealed class CharacterMarkerFightFader : CharacterMarkerPart
{
    /// <summary>Seconds.</summary>
    private const float FadeTime = 0.25f;

    [Authored] private CanvasGroup _canvasGroup;

    private float Goal => Player.IsCombatState() ? 0 : 1;

    protected override void OnInit() => _canvasGroup.Alpha = Goal;

    protected override void OnUpdate()
    {
        if (IsInited && _canvasGroup.Alpha != Goal)
            _canvasGroup.Alpha = Math.Clamp(_canvasGroup.Alpha + (Goal - 0.5f) * 2 * Stage.Time.Delta / FadeTime, 0, 1);
    }

    protected override void UpdateState()
    {
    }
}
