using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>An arrow up for a better value, and down for a worse one.</summary>
public sealed class EqualityArrows : ControllerBase
{
    [Authored] private Image _arrow;

    public void UpdateRelation(TooltipPropertyRelation relation)
    {
        Owner.SetActive(relation is TooltipPropertyRelation.Higher or TooltipPropertyRelation.Lower);
        _arrow.SetSprite(relation == TooltipPropertyRelation.Higher ? "icon/mark_higher" : "icon/mark_lower");
    }
}
