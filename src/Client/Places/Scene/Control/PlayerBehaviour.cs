using Murvel.Client.Characters;

namespace Murvel.Client.Places;

/// <summary>Something that the scene does for the player, on events or at each tick.</summary>
public abstract class PlayerBehaviour(BattleController battle) : BattleBehaviour(battle)
{
    protected GameCharacterController Owner => Battle.PlayerCharacter;

    /// <param name="dt">Seconds of the simulation.</param>
    public virtual void Update(double dt)
    {
    }
}
