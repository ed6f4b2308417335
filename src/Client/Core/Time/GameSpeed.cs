using Murvel.Model.Characters;
using Murvel.Model.Shop;

namespace Murvel.Client.Core;

/// <summary>How many seconds of the simulation pass in a real one.</summary>
public sealed class GameSpeed : IGamePart
{
    private const float VipBoost = 1.8f;

    private readonly SlowMoState _slowMoState = new();
    private (Engine Engine, VipsModel Vips, State Auto)? _game;

    public bool IsSlowMoActive => _slowMoState.IsActive;

    public void Init(GameManager game)
    {
        var player = game.RunningPlayer;
        _game = (game.Engine!, player.Vips, player.Character.States.Auto);
    }

    public void Dispose() => _game = null;

    public float GetSpeedModifier() => _game switch
    {
        null => 1,
        { Engine.IsPaused: true } => 0,
        _ when IsSlowMoActive => (float)_slowMoState.Scale,
        { Vips: { Global.IsActive: true, Legacy.IsSpeedBoostEnabled: true }, Auto.Activated: true } => VipBoost,
        _ => 1,
    };

    /// <summary>Slows the game down to a factor, from which it returns to normal in some seconds.</summary>
    public void ChargeSlowMo(double startScale, double duration) => _slowMoState.Charge(startScale, duration);

    public void Update(double dt) => _slowMoState.Update(dt);
}
