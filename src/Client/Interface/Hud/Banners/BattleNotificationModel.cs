namespace Murvel.Client.Interface;

/// <summary>A banner that waits for its turn. What is pending is kept by the game's models, so it survives a change of location.</summary>
public abstract class BattleNotificationModel
{
    /// <summary>Seconds that it stays.</summary>
    public virtual float AnimationDuration => 5;

    /// <summary>It jumps the queue.</summary>
    public virtual bool IsTop => false;

    /// <summary>Marks it as seen.</summary>
    public virtual void SetNotified()
    {
    }

    /// <summary>It is still worth showing.</summary>
    public virtual bool IsActual() => true;

    /// <summary>Of a template with a <see cref="NotifyView"/>.</summary>
    public abstract string GetViewAddress();
}

/// <summary>One kind of banner.</summary>
public abstract class NotifyView : BattleHudPart
{
    public abstract void Show(BattleNotificationModel model);

    public virtual void Hide()
    {
    }
}
