using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>The states of one character. None is saved.</summary>
public sealed class StatesModel
{
    private readonly List<State> _states = new(16);

    public StatesModel(CharacterModel character, StatesDescription description, World world)
    {
        Stealth = Add(new StealthState(description.Stealth, character));
        Dragbox = Add(new DragboxState(description.Dragbox, character, world));
        HeavyLoad = Add(new State());
        MobStealth = Add(new State());
        Agro = Add(new State());
        Knockdown = Add(new State());
        Stun = Add(new State());
        Stasis = Add(new State());
        Warming = Add(new State());
        Auto = Add(new State());
        Cinematic = Add(new State());
        Parkour = Add(new State());
        AttackPressed = Add(new State());
        Wounded = Add(new State());
        Silence = Add(new State());
        Eating = Add(new State());
    }

    public StealthState Stealth { get; }
    public DragboxState Dragbox { get; }

    /// <summary>Drawing a bow, holding a beam or winding up a throw.</summary>
    public State HeavyLoad { get; }

    public State MobStealth { get; }

    /// <summary>In combat.</summary>
    public State Agro { get; }

    public State Knockdown { get; }
    public State Stun { get; }
    public State Stasis { get; }
    public State Warming { get; }

    /// <summary>The player's character is in auto mode.</summary>
    public State Auto { get; }

    public State Cinematic { get; }
    public State Parkour { get; }

    /// <summary>The attack button is held.</summary>
    public State AttackPressed { get; }

    /// <summary>A pet that must heal before it fights again.</summary>
    public State Wounded { get; }

    public State Silence { get; }
    public State Eating { get; }

    public IReadOnlyList<State> All => _states;
    public bool IsIncapacitated => Knockdown.Activated || Stasis.Activated || Stun.Activated;

    /// <summary>Takes in a state that <see cref="SetDefaultState"/> will switch off.</summary>
    public T Add<T>(T state)
        where T : State
    {
        _states.Add(state);
        return state;
    }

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
