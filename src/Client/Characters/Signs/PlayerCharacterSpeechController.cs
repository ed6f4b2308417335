/*
 * Has the player's character say lines drawn by weight from the location's list, with the
 * location's interval before each and the line's own duration after it. Init starts the routine
 * outside tutorial locations, and Dispose stops it.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;

namespace Murvel.Client.Characters;

/// <summary>Lets the player's character remark on the place, each line at most once a visit.</summary>
public sealed class PlayerCharacterSpeechController : ControllerBase, IBattlePart
{
    public bool EndsBeforeCharacters => true;

    public void Init(BattleController battle)
    {
        var movement = battle.World.GlobalMapMovement;
        if (!movement.IsInsideTutorialLocation)
            Run(Speak(movement.GlobalMapLocationDescription, battle.Player.Character.SpeechModel));
    }

    public void Dispose() => StopAll();

    private IEnumerator Speak(GlobalMapLocationDescription location, CharacterSpeechModel speech)
    {
        // A copy, so that removing spoken lines leaves the location's description intact.
        var items = location.Speeches.ToList();
        for (var count = 0; count < location.SpeechMax && items.Count > 0; count++)
        {
            var left = Stage.Random.Value * items.Sum(item => item.Weight);
            // With weights 1 and 3 and a draw of 0.5, left starts at 2, falls to 1 and then to -2,
            // which picks the second. The last line is the fallback if rounding leaves a rest.
            var line = items.Find(item => (left -= item.Weight) <= 0) ?? items[^1];
            items.Remove(line);
            yield return Wait.Seconds(location.SpeechInterval);
            speech.Say(line.Text, NotifyHudType.Neutral, NotifyHudPriority.Low, line.Duration);
            yield return Wait.Seconds(line.Duration);
        }
    }
}
