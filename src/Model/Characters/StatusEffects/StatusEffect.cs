using System.Runtime.CompilerServices;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Something that lies on a character for a while. Its deactivation undoes exactly what its activation did.</summary>
[TypeFamily(typeof(StatusEffectSettings), typeof(World))]
public abstract class StatusEffect(StatusEffectSettings settings)
{
    public StatusEffectSettings Settings { get; } = settings;
    public StatusEffectTypeDescription TypeDescription => Settings.TypeDescription;

    /// <summary>Whether it has no end of its own.</summary>
    public bool IsContinuous { get; } = settings.Duration < 0;

    /// <summary>Seconds.</summary>
    public double RemainingTime { get; protected set; } = settings.Duration;

    /// <summary>False once the effect has ended and waits to be removed.</summary>
    public bool IsActive { get; internal set; } = true;

    /// <summary>Whether it is ticked.</summary>
    public virtual bool Updatable => !IsContinuous;

    /// <summary>The character that it lies on.</summary>
    protected CharacterModel Character => Required(Settings.Character);

    public virtual void Update(double dt)
    {
        if (IsContinuous)
            return;

        RemainingTime = Math.Max(0, RemainingTime - dt);
        if (RemainingTime == 0)
            IsActive = false;
    }

    public virtual void Activate(CharacterModel character)
    {
    }

    /// <summary>Runs after the effect has left the character's list.</summary>
    public virtual void Deactivate(CharacterModel character)
    {
    }

    /// <summary>Takes a repeated hit of the same kind: refreshes, or adds a stack.</summary>
    public virtual void ApplyEffectIncrements()
    {
    }

    /// <summary>A setting that this kind can't do without.</summary>
    protected T Required<T>(T? setting, [CallerArgumentExpression(nameof(setting))] string name = "")
        where T : class =>
        setting ?? throw new InvalidOperationException($"The status effect '{TypeDescription.Id}' needs {name}.");
}
