/*
 * Opens the codex book and marks its button while a pet record can rank up. The mark is refreshed
 * when DNA is added and when the book closes.
 */
using Murvel.Client.Pets;
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Client.Interface;

/// <summary>Opens the codex; it is marked while a species there can rise in rank.</summary>
public sealed class CodexHudButtonController : HudButtonController
{
    private CodexBookDialog? _book;

    protected override void Subscribe() =>
        Listen(Player.Codex.Pets, nameof(CodexBookPetsModel.DnaAdded), (PetCodexRecordDescription _) => UpdateState());

    protected override void UpdateState()
    {
        SetWanted(!IsUnderAttack);
        // The count of 0 gives a badge without a number.
        SetNotification(Player.Codex.Pets.TryGetAnyToRankUp(out _), 0);
    }

    protected override void OnButtonClick()
    {
        Manager.SoundManager.PlayClickSound();
        if (Manager.DialogsManager.Get<CodexBookDialog>() is not { } book)
            return;

        // Listens once per dialog instance; otherwise each click would add another handler.
        if (_book != book)
            Listen(_book = book, nameof(book.OnClose), UpdateState);
        book.Show();
    }
}
