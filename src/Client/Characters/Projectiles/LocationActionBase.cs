namespace Murvel.Client.Characters;

/// <summary>Something that a character has set going and that runs on by itself, such as an arrow or a burning fuse.</summary>
public abstract class LocationActionBase
{
    public bool IsComplete { get; protected set; }

    public virtual void Init()
    {
    }

    /// <param name="deltaTime">Seconds.</param>
    public abstract void Update(double deltaTime);

    /// <summary>Called once it is complete, or when the scene ends.</summary>
    public abstract void Dispose();
}
