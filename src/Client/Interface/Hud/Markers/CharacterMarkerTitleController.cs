/*
 * Shows a line of text and a clan division icon over a character. The text is the title from the
 * network model, or else the rarity of the avatar, and an empty one hides the part. UpdateState
 * works it out anew on each title event.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Core;
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The title of another player, or the rarity of a creature that is shown by name.</summary>
public sealed class CharacterMarkerTitleController : CharacterMarkerPart, ICharacterEventSpecTitle
{
    [Authored] private Text _titleText;
    [Authored] private LadderDivisionIconController _division;

    /// <summary>That of the clan in whose name the title is.</summary>
    private LadderDivisionViewDescription? Division => Model.NetworkModel.Title.Length > 0
        && References.LadderViews.TryGetValue(References.LadderSystem.ClanLadderViewId, out var ladder)
            ? ladder.GetDivisionDescription(Model.NetworkModel.ClanDivision)
            : null;

    public void ReceiveUpdateState() => UpdateState();

    protected override void OnInit()
    {
        Model.EventDispatcher.Register(this);
        // The text is set already translated, so a change of language has to build it again.
        Listen(typeof(Translator), nameof(Translator.OnLocalize), UpdateState);
    }

    protected override void OnDispose() => Model.EventDispatcher.Unregister(this);

    protected override void UpdateState()
    {
        // A dead character loses its title except in clan PvP. A title of its own comes before the
        // rarity, and Division is null without one.
        var title = !IsVisible || !Model.AvatarView.ShowName || Model is { IsDead: true, IsClanPvP: false } ? ""
            : Model.NetworkModel.Title is { Length: > 0 } own ? Manager.ShowWritten(own)
            : Model.AvatarView.GetAvatarRarityTitleTerm(Model.Customization.Shiny).ToLocalized();
        Owner.SetActive(title.Length > 0);
        _titleText.SetLocalizedText(title);
        _division.Owner.SetActive(Division is not null);
        _division.SetupView(Division);
    }
}
