/*
 * One card in the book, showing a species' rarity, rank, evolution, DNA and whether it can rank
 * up. OnInit builds the status widget that Setup fills, and the page calls Setup for each record
 * it shows. A click on a card that has a page hides the book and opens the species' own dialog,
 * which can bring the book back later.
 */
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>The card of a species in the codex.</summary>
public sealed class CodexBookItemController : HudPart, IInstantiableUiElement
{
    [Authored] private Button _button;
    [Authored] private PetRarityView _backgroundRarityView;
    [Authored] private PetEvoInfoViewController _evo;
    [Authored] private SceneObject _shinyFrame;
    [Authored] private SceneObject _rankStarsRoot;
    [Authored] private MurvelRankStarView _rankStarPrefab;
    [Authored] private CodexDnaProgressView _dnaProgress;
    [Authored] private SceneObject _notifyGlowEffect;

    /// <summary>Has the key that opens its page.</summary>
    [Authored] private SceneObject _opener;

    private StatusWidget _statusWidget = null!;

    [Authored] public TutorialUiHighlight TutorialUiHighlight { get; private set; }

    [NotAuthored]
    public PetCodexRecordDescription? CodexRecord { get; private set; }

    /// <summary>A species that the player hasn't met has no page yet.</summary>
    public bool HasPage => CodexRecord is not null && Player.Codex.Pets.CheckAvailable(CodexRecord);

    public void Select() => _button.Select();

    public void Setup(PetCodexRecordDescription codexRecord)
    {
        var record = Player.Codex.Pets.GetPetModel(codexRecord.PetSkin);
        // Sets CodexRecord within the call. This has to come before HasPage is read below, or the
        // opener would follow the card's previous species.
        _statusWidget.SetCodexPet(CodexRecord = codexRecord);
        _opener.SetActive(HasPage);
        _evo.Setup(codexRecord);
        _dnaProgress.Show(record);
        // The widget fills the stars, but an unexplored species hides their root.
        _rankStarsRoot.SetActive(record.CheckExplored());
        _notifyGlowEffect.SetActive(record.CheckRankUp());
        // The chosen shiny look alone isn't enough: the species must also be caught.
        _shinyFrame.SetActive(record.ShinySelected && Player.Pets.Pets.CheckCaught(codexRecord.PetSkin));
    }

    protected override void OnInit()
    {
        // Must exist before the first Setup, which hands it the record.
        _statusWidget = new StatusWidget(Manager, "codex", 3)
            .AddPetRarity(_backgroundRarityView)
            .AddPetRank(_rankStarsRoot, _rankStarPrefab);
        _evo.Init(Manager);
        Listen(_button, nameof(Button.Clicked), OnClick);
    }

    protected override void OnDispose()
    {
        _evo.Dispose();
        _statusWidget.Dispose();
    }

    private void OnClick()
    {
        // The button itself stays clickable for a species without a page, so the click is turned
        // away here, before any sound.
        if (CodexRecord is not { } record || !HasPage)
            return;

        Manager.SoundManager.PlayClickSound();
        // The book is hidden before the page of the species opens, so that the two don't show
        // together. The record was copied to a local above and doesn't depend on the card any
        // more.
        Manager.DialogsManager.Find<CodexBookDialog>()?.Hide();
        Manager.DialogsManager.Get<CodexBookPetInfoDialog>()?.Show(record);
    }
}
