using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Creatures that hide near the player give themselves away by rustling.</summary>
public sealed class MobStealthVoiceSpeechController(BattleController battle) : IBattlePart
{
    /// <summary>Seconds between two looks, and between two lines of one creature.</summary>
    private const float UpdatePeriod = 2, SpeechPeriod = 10;

    /// <summary>Metres.</summary>
    private const float HearingDistance = 8;
    private const int MostSpeakers = 3;

    private readonly Dictionary<CharacterModel, double> _speechTs = [];
    private double _updateTs;

    public void EngineBasedUpdate(double dt)
    {
        var now = battle.World.TsNow.Now;
        if (now - _updateTs < UpdatePeriod)
            return;

        _updateTs = now;
        var characters = battle.Location.Characters;
        for (int i = 0, speakers = 0; i < characters.GetCount() && speakers < MostSpeakers; i++)
        {
            var mob = characters.GetValue(i);
            if (!mob.States.MobStealth.Activated || mob.IsDead || !mob.Position.IsInRange(battle.Player.Character.Position, HearingDistance)
                || (_speechTs.TryGetValue(mob, out var spoke) && now - spoke < SpeechPeriod))
                continue;

            mob.SpeechModel.Say("ui_mob_in_stealth_grass_bubble", duration: SpeechPeriod);
            _speechTs[mob] = now;
            speakers++;
        }
    }

    /// <summary>It has come out, and may speak at once when it hides again.</summary>
    public void ProcessShowVisibility(CharacterModel character)
    {
        character.SpeechModel.Clear();
        _speechTs.Remove(character);
    }

    public void Dispose() => _speechTs.Clear();
}
