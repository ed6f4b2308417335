/*
 * Shows its sign while the debuff is active, and runs a routine of spoken complaints beside it.
 * Init stores the debuff and listens to its changes. Each change goes through UpdateState, which
 * starts the routine if none is running, or stops it when the debuff is over.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Routines;

namespace Murvel.Client.Interface;

/// <summary>The sign of hunger or thirst. While it lasts, the player's character complains now and then.</summary>
public sealed class PlayerCharacterFoodSlotStatusController : BattleHudPart
{
    /// <summary>Seconds.</summary>
    private const float ComplaintTime = 3;
    private const float SilenceTime = 30;

    private FoodDebuffModel? _debuff;

    /// <summary>Runs on the scene's root, so that it goes on while the marker is hidden.</summary>
    private Routine? _complaints;

    public void Init(GameManager manager, BattleController battle, FoodDebuffModel? debuff)
    {
        Init(manager, battle);
        _debuff = debuff;
        Listen(debuff, nameof(FoodDebuffModel.OnChanged), UpdateState);
        UpdateState();
    }

    /// <summary>
    /// The routine runs on Battle and not on this controller, so it has to be stopped by hand.
    /// </summary>
    protected override void OnDispose() => _complaints?.Stop();

    private void UpdateState()
    {
        Owner.SetActive(_debuff is { IsActive: true });
        if (_debuff is not { IsActive: true })
            _complaints?.Stop();
        else if (_complaints is not { IsDone: false })
            _complaints = Battle.Run(Complain(_debuff.Description));
    }

    private IEnumerator Complain(FoodDebuffDescription debuff)
    {
        while (debuff.GetRandomPhrase(Player.Level, World) is { } phrase)
        {
            Hero.SpeechModel.Say(phrase.Text, NotifyHudType.Bad, NotifyHudPriority.Great, ComplaintTime);
            // With a Delay of 10 and a DelayMax of 20, a random 0.5 gives 15 seconds. Without a
            // DelayMax the wait is Delay itself.
            var wait = phrase.DelayMax > 0 ? float.Lerp(phrase.Delay, phrase.DelayMax, World.Random.NextSingle()) : phrase.Delay;
            yield return Wait.Seconds(wait);
        }
        // When no phrase is found, the routine stays alive for this time, so that UpdateState
        // doesn't start a new one at the next change.
        yield return Wait.Seconds(SilenceTime);
    }
}
