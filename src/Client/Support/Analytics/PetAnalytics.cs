/*
 * Adds a pet's level, type, perks, gender and id to the fields that a caller has gathered for an
 * event.
 */
using Murvel.Model.Pets;
using Murvel.Model.Support;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Support;

/// <summary>The fields by which events describe a pet.</summary>
public static class PetAnalytics
{
    /// <summary>
    /// No pet means no pet keys: the given dictionary comes back as it is. The gender is sent as
    /// the number of its enum value.
    /// </summary>
    public static Dictionary<string, string> AddPetAnalytics(PetModel? pet, Dictionary<string, string> fields) => pet is null
        ? fields
        : fields.AddFields(
            ("pet_level", pet.Level.ToStringLookup()),
            ("pet_type", pet.ProtoPetDescription.Id),
            ("pet_perks", AnalyticsMurvelGainedContext.GetDisplayPerksAnalyticsContextString(pet.CharacterModel)),
            ("pet_gender", ((int)pet.CharacterModel.Customization.Gender).ToStringLookup()),
            ("pet_id", pet.PetInstanceId));
}
