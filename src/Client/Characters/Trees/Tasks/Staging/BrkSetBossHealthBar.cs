using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Gives a character the large health bar, or takes that away.</summary>
public sealed class BrkSetBossHealthBar : SimpleAction
{
    public SharedBrkCharacterModelVariable target = new();
    public SharedBool enable = new();

    protected override void Apply() =>
        Context.BattleController.BattleUiController.Container.MainUiController.Container.EnemyHealthBarsController
            .SetBossHealthBarTarget(enable.Value ? target.Unwrap : null);
}
