/*
 * Fills one line of a rule list: the needed number goes into the localized term, and exactly one
 * of the two marks is active, depending on whether the rule is met.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

public sealed class LadderRuleElementController : ControllerBase
{
    [Authored] private SceneObject _enabledMark;
    [Authored] private SceneObject _disabledMark;
    [Authored] private Text _label;

    public void Show(string term, int needed, bool isCompleted)
    {
        _label.SetLocalizedText(term.ToLocalized(needed));
        _enabledMark.SetActive(isCompleted);
        _disabledMark.SetActive(!isCompleted);
    }
}
