/*
 * Opens the gunsmith's dialog, or lets him speak a random line when there is nothing to do there.
 */
using Murvel.Client.Characters;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Visits the gunsmith, who only talks while resting from the last job.</summary>
[TypeKey<UseBehaviorBase>("gunsmith")]
public sealed class UseGunsmithBehaviour(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    /// <summary>Seconds.</summary>
    private const double SpeechPause = 2;

    private double _lastSpeechTime;

    protected override void Action(GameCharacterController target)
    {
        var (gunsmith, now) = (World.Gunsmith, Manager.TsNow.Now);
        // He only talks if he is on cooldown, has no result waiting and the current price is 0;
        // any one of these failing opens the dialog.
        if (!gunsmith.IsCoodown(now) || gunsmith.HasResult() || gunsmith.GetCurrentPriceAmount() != 0)
        {
            Manager.DialogsManager.ShowFullscreenDialog(new GunsmithDialogContext(target.Model.Name));
        }
        else if (now - _lastSpeechTime > SpeechPause)
        {
            // Set only when he speaks: after a line at 10, a use at 12 stays silent and one at
            // 12.5 speaks.
            _lastSpeechTime = now;
            target.Model.SayOneOf(gunsmith.Description.Speeches, World.Random);
        }
    }
}
