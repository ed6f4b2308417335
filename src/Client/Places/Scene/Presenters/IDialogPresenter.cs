namespace Murvel.Client.Places;

/// <summary>A wish to show a window or an animation as soon as nothing else is open.</summary>
public interface IDialogPresenter
{
    /// <summary>It is still on the screen.</summary>
    bool CheckActive();

    /// <summary>Asked once, when its turn has come.</summary>
    bool CanShow();

    void Show();
}

/// <summary>A presenter that is called in every frame in which it is active.</summary>
public interface ITickableDialogPresenter
{
    void Tick();
}
