namespace Murvel.Platform.Ui;

public class Button : Selectable, IPointerClickHandler, ISubmitHandler
{
    /// <summary>Used by pointer, key or gamepad while it is interactable.</summary>
    public event Action? Clicked;

    public virtual void OnPointerClick(PointerEvent pointer) => Click();

    public virtual void OnSubmit() => Click();

    private void Click()
    {
        if (IsInteractable)
            Clicked?.Invoke();
    }
}
