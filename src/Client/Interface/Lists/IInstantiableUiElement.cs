using Murvel.Client.Core;

namespace Murvel.Client.Interface;

/// <summary>An item of an <see cref="InstantiableUiList{T}"/>.</summary>
public interface IInstantiableUiElement
{
    /// <summary>Called once, when the list adopts or creates it.</summary>
    void Init(GameManager manager)
    {
    }

    void Dispose()
    {
    }
}

/// <summary>An item that the player can choose.</summary>
public interface ISelectableUiElement<out T> : IInstantiableUiElement
{
    event Action<T>? Selected;
}
