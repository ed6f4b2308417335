using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;

namespace Murvel.Tools.Panels;

/// <summary>Buttons that the game's own HUD does without.</summary>
public sealed class HudButtonsPanel(GameManager game) : IDebugPanel
{
    private DoubleAttackController? _secondAttack;

    public string Name => "hud";

    public void Draw(PanelGui gui)
    {
        if (game.BattleController is not { IsPlaying: true } battle)
            return;

        var isThere = _secondAttack.Alive();
        if (gui.Toggle("second attack button", isThere) == isThere)
            return;
        if (isThere)
        {
            _secondAttack!.Dispose();
            _secondAttack.Owner.Destroy();
            return;
        }

        var hud = battle.BattleUiController.Container.MainUiController.Container;
        var made = game.Stage.Assets.Load<SceneObject>("hud/Attack(kind=DoubleAttackController)")!.Copy(hud.AttackController.Owner.Parent);
        _secondAttack = made.Get<DoubleAttackController>()!;
        _secondAttack.Init(game, battle, hud.UseController);
        _secondAttack.Run(Work(_secondAttack));
    }

    private static IEnumerator Work(DoubleAttackController button)
    {
        while (true)
        {
            button.CallUpdate();
            yield return null;
        }
    }
}
