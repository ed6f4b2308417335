using Murvel.Platform.Assets;
using Murvel.Platform.Objects;

namespace Murvel.Client.Core;

/// <summary>
/// Base of all controllers of scenes and views. They listen to events through it, and never take a listener off by hand:
/// <code>ListenWhileShown(player, nameof(player.OnSetPlayerName), ShowName);</code>
/// </summary>
public abstract class ControllerBase : Component, IValidatedAsset
{
    private Subscriptions? _untilDisposed;
    private Subscriptions? _whileShown;

    public virtual void ValidateAsset(AssetValidationContext context)
    {
    }

    /// <summary>Listens until the view is disposed or destroyed.</summary>
    /// <inheritdoc cref="Subscriptions.Add"/>
    protected void Listen(object? source, string eventName, Delegate listener) => (_untilDisposed ??= new()).Add(source, eventName, listener);

    /// <summary>Listens until the view is hidden, switched off or disposed.</summary>
    /// <inheritdoc cref="Subscriptions.Add"/>
    protected void ListenWhileShown(object? source, string eventName, Delegate listener) =>
        (_whileShown ??= new()).Add(source, eventName, listener);

    /// <summary>For views that hide without being switched off, and for those that turn to another model.</summary>
    protected void EndListeningWhileShown() => _whileShown?.End();

    /// <summary>For views that are disposed without being destroyed.</summary>
    protected void EndListening()
    {
        EndListeningWhileShown();
        _untilDisposed?.End();
    }

    protected sealed override void OnStopped()
    {
        if (IsDestroyed)
            EndListening();
        else
            EndListeningWhileShown();
    }
}
