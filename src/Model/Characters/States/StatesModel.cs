using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>The states of one character. None is saved.</summary>
public sealed class StatesModel
{
    private readonly State[] _states;

    public StatesModel(CharacterModel character, StatesDescription description, World world)
    {
        Stealth = new StealthState(description.Stealth, character);
        Dragbox = new DragboxState(description.Dragbox, character, world);
        _states =
        [
            Stealth, Dragbox, HeavyLoad, MobStealth, Agro, Knockdown, Stun, Stasis, Warming, Auto, Cinematic, Parkour, AttackPressed,
            Wounded, Silence, Eating,
        ];
    }

    public StealthState Stealth { get; }
    public DragboxState Dragbox { get; }

    /// <summary>Drawing a bow, holding a beam or winding up a throw.</summary>
    public State HeavyLoad { get; } = new();

    public State MobStealth { get; } = new();

    /// <summary>In combat.</summary>
    public State Agro { get; } = new();

    public State Knockdown { get; } = new();
    public State Stun { get; } = new();
    public State Stasis { get; } = new();
    public State Warming { get; } = new();

    /// <summary>The player's character is in auto mode.</summary>
    public State Auto { get; } = new();

    public State Cinematic { get; } = new();
    public State Parkour { get; } = new();

    /// <summary>The attack button is held.</summary>
    public State AttackPressed { get; } = new();

    /// <summary>A pet that must heal before it fights again.</summary>
    public State Wounded { get; } = new();

    public State Silence { get; } = new();
    public State Eating { get; } = new();

    public IReadOnlyList<State> All => _states;
    public bool IsIncapacitated => Knockdown.Activated || Stasis.Activated || Stun.Activated;

    /// <summary>Switches off all states but <see cref="Wounded"/>.</summary>
    public void SetDefaultState()
    {
        foreach (var state in _states)
        {
            if (state != Wounded)
                state.Deactivate();
        }
    }
}
