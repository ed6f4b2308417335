using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Model.Characters;
using Murvel.Platform.Input;

namespace Murvel.Playing;

/// <summary>
/// A fight as the HUD sees it, for measuring: the health of the player, of their pet and of a murvel that they could catch falls
/// and rises, so that bars move, numbers pop up and the chance of a catch changes. All three are under a status effect. The
/// simulation, the clocks and the traffic with the server stand still.
/// </summary>
public sealed class HudFight : IDisposable
{
    private readonly CharacterModel[] _fighters;
    private int _frame;

    public HudFight()
    {
        Session.Until(() => !Session.Character.Immortal.IsImmortal);
        var pets = Session.Player.Pets;
        if (pets.Pets.SpawnedPet is null)
            Session.Press(Key.Digit1).Pass(3);
        var enemy = Session.Spawn("mur_avatar_murvel_01_lizard_1", new Vector3(2, 0, -1), level: 20).Model;
        Session.Until(() => Session.Hud.EnemyHealthBarsController.EnemyHealthController.Character == enemy);
        _fighters = [enemy, Session.Character, pets.Pets.SpawnedPet!.CharacterModel];
        foreach (var fighter in _fighters)
        {
            var type = Session.References.StatusEffectTypes["slowdown"];
            fighter.StatusEffects.ApplyStatusEffect(new StatusEffectSettings { TypeDescription = type, Duration = 60, Modifier = 0.5f });
        }

        Session.Game.Engine!.AddPauseLock(this);
        Session.Game.Enabled = false;
        Session.Game.RequestManager.Enabled = false;
        foreach (var reporter in Session.All<ClientToEtlManager>())
            reporter.Enabled = false;
        foreach (var launch in Session.All<LaunchNotificationsController>())
            launch.Enabled = false;
    }

    public PlaySession Session { get; } = PlaySession.InMidGame();

    /// <summary>Whole frames of the stage, with the triangles of the interface.</summary>
    public void Play(int frames)
    {
        for (var i = 0; i < frames; i++, _frame++)
        {
            if (_frame % 10 == 0)
            {
                foreach (var fighter in _fighters)
                    Swing(fighter);
            }
            Session.Stage.Frame(PlaySession.FrameTime);
            Session.Stage.Ui.Draw();
        }
    }

    public void Dispose() => Session.Dispose();

    private void Swing(CharacterModel character) => character.Stats.Health.Set(character.Stats.Health.Maximum * (9 - _frame / 10 % 3) / 10);
}
