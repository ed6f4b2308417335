/*
 * Closes SharedVariable<T> over the types that task fields use, so that each kind is a concrete
 * class that SharedVariable.Copy can create by its parameterless constructor. Numbers, booleans
 * and vectors start at their default, while strings and object references start as null.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Behaviors;

public sealed class SharedBool : SharedVariable<bool>;

public sealed class SharedInt : SharedVariable<int>;

public sealed class SharedFloat : SharedVariable<float>;

public sealed class SharedDouble : SharedVariable<double>;

public sealed class SharedString : SharedVariable<string>;

public sealed class SharedVector3 : SharedVariable<Vector3>;

public sealed class SharedVector2Int : SharedVariable<(int X, int Y)>;

public sealed class SharedSceneObject : SharedVariable<SceneObject>;

public sealed class SharedTransform : SharedVariable<Transform>;

/// <summary>Holds a list from the start, and an empty one in place of null.</summary>
public abstract class SharedList<T> : SharedVariable<List<T>>
{
    /// <summary>
    /// Tasks can go through the list without a null check, even after SetValue(null). The list
    /// itself is not copied: a variable made by Copy holds the same instance, so adding to one
    /// shows in the other.
    /// </summary>
    [AllowNull]
    public override List<T> Value { get; set => field = value ?? []; } = [];
}

public sealed class SharedIntList : SharedList<int>;

public sealed class SharedStringList : SharedList<string>;

public sealed class SharedVector3List : SharedList<Vector3>;

public sealed class SharedTransformList : SharedList<Transform>;

public sealed class SharedNamedVariable : SharedVariable<NamedVariable>;

public sealed class SharedNamedVariableArray : SharedVariable<NamedVariableArray>;
