/*
 * Carries the steps that single-window presenters share: Show takes a prepared dialog from
 * GetDialog, keeps it and opens it, and CheckActive watches that dialog. A null dialog opens
 * nothing.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Presents one pop-up.</summary>
public abstract class ModalDialogPresenter : IDialogPresenter
{
    private ModalDialogController? _dialog;

    public bool CheckActive() => _dialog.Alive() && _dialog.IsShow;

    public abstract bool CanShow();

    public void Show()
    {
        _dialog = GetDialog();
        _dialog?.Show();
    }

    /// <summary>Ready to be shown.</summary>
    protected abstract ModalDialogController? GetDialog();
}
