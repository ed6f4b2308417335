using Murvel.Model.Pets;

namespace Murvel.Client.Characters;

/// <summary>The player takes aim with a catch ball, or one is in the air.</summary>
public sealed class BrkIsCatchBallInPlay : BrkConditional
{
    protected override bool Holds()
    {
        if (Context.Player.Character.Actions.Peek() is CatchBallThrowAction)
            return true;

        var running = Context.BattleController.LocationActions.Running;
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i] is CatchBallProjectileLocationAction)
                return true;
        }

        return false;
    }
}
