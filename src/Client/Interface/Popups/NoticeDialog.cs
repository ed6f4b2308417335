namespace Murvel.Client.Interface;

/// <summary>Base of pop-ups whose template says all that there is to say.</summary>
public abstract class NoticeDialog : ModalDialogController
{
    protected override void OnInit()
    {
    }

    protected override void OnDispose()
    {
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }
}
