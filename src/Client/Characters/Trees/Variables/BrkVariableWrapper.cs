using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Holds one object of the game for a variable.</summary>
public sealed class BrkVariableWrapper<T> : IRecoverableSharedVariableWrapper
    where T : class
{
    /// <summary>Null once a part of the scene is destroyed.</summary>
    public T? UnwrapWeak
    {
        get => field is ILive live && !live.Alive() ? field = null : field;
        set;
    }

    public void RecoverDefaults() => UnwrapWeak = null;
}
