using Murvel.Model.Core;

namespace Murvel.Client.Places;

/// <summary>Gives the player's models their tick of a second; a backlog is worked off a second a step.</summary>
public sealed class PlayerUpdateBehaviour(BattleController battle) : PlayerBehaviour(battle)
{
    private double _elapsedTime;

    public override void Update(double dt)
    {
        _elapsedTime += dt;
        if (_elapsedTime < 1)
            return;

        _elapsedTime--;
        Player.Update();
        Player.SettlerDiary.Update();
    }
}
