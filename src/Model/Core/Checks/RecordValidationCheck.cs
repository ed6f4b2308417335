/*
 * Runs the validations one by one and turns what they throw into problems, so a
 * DescriptionException in one doesn't stop the next.
 */
namespace Murvel.Model.Core;

/// <summary>Runs the validations that the load leaves out.</summary>
public sealed class RecordValidationCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        Report(references.ValidateAvatarRanks);
        Report(references.ValidatePetPresets);
        Report(references.ValidateWeaponComboAttacks);
        foreach (var debuff in references.Cooking.Debuffs.Values)
            report.Validate(debuff, debuff.Validate);

        void Report(Action validate)
        {
            try
            {
                validate();
            }
            catch (DescriptionException error)
            {
                // The exception's key can hold several findings, one in each line; its collection
                // text gives their place.
                foreach (var line in error.Key!.Split('\n'))
                    report.Error(error.Collection, line);
            }
        }
    }
}
