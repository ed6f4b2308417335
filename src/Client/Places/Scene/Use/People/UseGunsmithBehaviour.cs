using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Visits the gunsmith, who only talks while resting from the last job.</summary>
[TypeKey<UseBehaviorBase>("gunsmith")]
public sealed class UseGunsmithBehaviour : UseBehaviorBase<GameCharacterController>
{
    /// <summary>Seconds.</summary>
    private const double SpeechPause = 2;
    private const float CallTime = 6;

    private double _lastSpeechTime;

    public UseGunsmithBehaviour(BattleController battle) : base(battle) =>
        Listen(Manager.DialogsManager.FullscreenDialogHost, nameof(FullscreenDialogHost.OnBeforeHideLastFullscreenDialog), CallBack);

    protected override void Action(GameCharacterController target)
    {
        var (gunsmith, now) = (World.Gunsmith, Manager.TsNow.Now);
        if (!gunsmith.IsCoodown(now) || gunsmith.HasResult() || gunsmith.GetCurrentPriceAmount() != 0)
        {
            Manager.DialogsManager.ShowFullscreenDialog(new GunsmithDialogContext(target.Model.Name));
        }
        else if (now - _lastSpeechTime > SpeechPause)
        {
            _lastSpeechTime = now;
            target.Model.SayOneOf(gunsmith.Description.Speeches, World.Random);
        }
    }

    /// <summary>Nobody is to miss a mended tool only when they next need it.</summary>
    private void CallBack(DialogContext? closing)
    {
        if (closing is GunsmithDialogContext && World.Gunsmith.IsResultRepaired())
            (CurrentTarget as GameCharacterController)?.Model.SpeechModel.Say(World.Gunsmith.Description.HintTakeItem, duration: CallTime);
    }
}
