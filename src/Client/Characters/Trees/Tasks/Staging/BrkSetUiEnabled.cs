using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Hides the HUD for a cutscene, or shows it again.</summary>
public sealed class BrkSetUiEnabled : SimpleAction
{
    public SharedBool enabled = new();

    protected override void Apply() => Context.BattleController.BattleUiController.SetCutsceneEnabledUi(enabled.Value);
}
