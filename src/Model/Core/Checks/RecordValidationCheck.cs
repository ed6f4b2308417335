using Murvel.Model.Core;

namespace Murvel.Model.Items;

/// <summary>A combo step that fires several shots needs time between them.</summary>
public sealed class WeaponComboCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        foreach (var step in references.WeaponComboAttacks.Values)
        {
            var errors = new List<string>();
            step.Validate(errors);
            errors.ForEach(error => report.Error(step, error));
        }
    }
}
