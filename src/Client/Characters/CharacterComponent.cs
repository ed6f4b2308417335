using Murvel.Client.Core;
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>An add-on beside a <see cref="GameCharacterController"/>, which passes its life cycle and frame steps on to it.</summary>
public abstract class CharacterComponent : ControllerBase
{
    private GameCharacterController? _character;

    public bool Inited => _character is not null;

    protected GameCharacterController Character => _character ?? throw new InvalidOperationException("The component is not initialised.");

    protected CharacterModel Model => Character.Model;

    /// <summary>Comes before the body is put into its first state.</summary>
    public virtual void BotInit(GameCharacterController character)
    {
    }

    /// <summary>Comes when the character is set up.</summary>
    public virtual void Init(GameCharacterController character)
    {
        _character = character;
        Listen(Model, nameof(Model.OnDeath), OnDeath);
        Listen(Model, nameof(Model.OnHealthChange), OnHealthChanged);
    }

    public virtual void Update_()
    {
    }

    public virtual void LateUpdate_()
    {
    }

    public virtual void Dispose()
    {
        EndListening();
        _character = null;
    }

    protected virtual void OnHealthChanged(double oldValue, double newValue, double resistedAmount, bool isCritical, bool isEffective)
    {
        if (newValue < oldValue)
            OnDamaged((float)(oldValue - newValue));
    }

    protected virtual void OnDamaged(float damageValue)
    {
    }

    protected virtual void OnDeath()
    {
    }
}
