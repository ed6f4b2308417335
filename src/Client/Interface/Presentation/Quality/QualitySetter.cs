using Murvel.Client.Core;

namespace Murvel.Client.Interface;

/// <summary>Base of the parts of a scene that follow the quality level.</summary>
public abstract class QualitySetter : ControllerBase
{
    /// <summary>Null before <see cref="Init"/>.</summary>
    protected QualityManager? QualityManager { get; private set; }

    public virtual void Init(GameManager manager)
    {
        QualityManager = manager.QualityManager;
        Listen(QualityManager, nameof(QualityManager.OnQualityChanged), OnQualityChangedHandler);
    }

    /// <summary>The manager serves others, too, and goes on.</summary>
    public virtual void Dispose() => EndListening();

    protected virtual void OnQualityChangedHandler()
    {
    }
}
