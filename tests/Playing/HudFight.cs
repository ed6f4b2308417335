namespace Murvel.Playing;

/// <summary>
/// A fight as the HUD sees it, for measuring: the health of the player and of an enemy in sight falls and rises, so that bars
/// move and numbers pop up, while the simulation, the clocks and the traffic with the server stand still.
/// </summary>
public sealed class HudFight : IDisposable
{
    private readonly CharacterModel _enemy;
    private int _frame;

    public HudFight()
    {
        Session.Until(() => !Session.Character.Immortal.IsImmortal);
        _enemy = Session.Spawn("mur_avatar_machine_tripod", new Vector3(2, 0, -1), level: 30).Model;
        Session.Until(() => Session.Hud.EnemyHealthBarsController.EnemyHealthController.Character == _enemy);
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
                Swing(_enemy);
                Swing(Session.Character);
            }
            Session.Stage.Frame(PlaySession.FrameTime);
            Session.Stage.Ui.Draw();
        }
    }

    public void Dispose() => Session.Dispose();

    private void Swing(CharacterModel character) => character.Stats.Health.Set(character.Stats.Health.Maximum - 20 * (1 + _frame / 10 % 3));
}
