using Murvel.Client.Challenges;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>One line of what is known about a clan or a person.</summary>
public sealed class ClanDescriptionItemController : ControllerBase, IInstantiableUiElement
{
    [Authored] private Text _propertyLabel;
    [Authored] private Text _value;

    /// <summary>Takes the place of the value.</summary>
    [Authored] private LadderDivisionIconController _ladderIconController;

    public void Setup(string term, LadderDivisionViewDescription division)
    {
        Setup(term, "");
        _ladderIconController.Owner.SetActive(true);
        _ladderIconController.SetupView(division);
        _ladderIconController.SetPromotion(isEnabled: false, LadderPromotionType.None);
    }

    /// <param name="value">Ready to be shown.</param>
    public void Setup(string term, string value)
    {
        _ladderIconController.Owner.SetActive(false);
        _propertyLabel.Term = term;
        _value.SetLocalizedText(value);
    }
}
