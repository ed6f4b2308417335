namespace Murvel.Model.Core;

/// <summary>Runs the validations that the load leaves out.</summary>
public sealed class RecordValidationCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        Validate(references.AvatarRankRarities, (ranks, errors) => ranks.Validate(errors));
        Validate(references.PetsPresets, (preset, errors) => preset.Validate(errors));
        Validate(references.WeaponComboAttacks, (step, errors) => step.Validate(errors));

        void Validate<T>(Descriptions<T> table, Action<T, List<string>> validate)
            where T : Description
        {
            foreach (var record in table.Values)
            {
                var errors = new List<string>();
                validate(record, errors);
                errors.ForEach(error => report.Error(record, error));
            }
        }
    }
}
