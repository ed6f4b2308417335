using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>A variable for an object of the game. It keeps one wrapper for life; setting it copies the reference into that.</summary>
public abstract class SharedBrkVariable<T> : SharedVariable<BrkVariableWrapper<T>>
    where T : class
{
    private readonly BrkVariableWrapper<T> _wrapper = new();

    /// <summary>A field that the data leaves out is then <see cref="SharedVariable.IsNone"/>.</summary>
    protected SharedBrkVariable() => IsShared = true;

    public override BrkVariableWrapper<T>? Value
    {
        get => _wrapper;
        set => Unwrap = value?.UnwrapWeak;
    }

    public T? Unwrap
    {
        get => _wrapper.UnwrapWeak;
        set => _wrapper.UnwrapWeak = value;
    }

    /// <summary>False if it is empty now.</summary>
    public bool Store(T? value) => (Unwrap = value) is not null;

    /// <summary>Also takes the object itself, as events bring it.</summary>
    public override void SetValue(object? value)
    {
        if (value is T held)
            Unwrap = held;
        else
            base.SetValue(value);
    }
}

public sealed class SharedBrkCharacterModelVariable : SharedBrkVariable<CharacterModel>
{
    /// <summary>Where the character is, or the point if there is none.</summary>
    public Vector3 PositionOr(SharedVector3 point) => Unwrap?.Position ?? point.Value;
}

public sealed class SharedBrkBuildingVariable : SharedBrkVariable<BuildingModel>;

public sealed class SharedBrkLootObjectVariable : SharedBrkVariable<LootObjectModel>;

public sealed class SharedBrkResourceObjectVariable : SharedBrkVariable<ResourceObjectModel>;

public sealed class SharedBrkSessionStateVariable : SharedBrkVariable<SessionState>;

public sealed class SharedBrkUseTargetVariable : SharedBrkVariable<IUseTargetController>;
