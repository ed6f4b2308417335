/*
 * Compares each pet's saved name with its species' name in the known languages, because no flag
 * records whether the player chose the name. The check runs once at construction and again on each
 * Translator.OnLocalize until Dispose ends the subscription.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;

namespace Murvel.Client.Pets;

/// <summary>A pet is saved with its name. One that still has its species' name gets that in the language that the player reads now.</summary>
public sealed class PetNameTranslations : IGamePart
{
    private readonly World _world;
    private readonly Subscriptions _subscriptions = new();

    public PetNameTranslations(World world)
    {
        _world = world;
        _subscriptions.Add(typeof(Translator), nameof(Translator.OnLocalize), Translate);
        Translate();
    }

    public void Dispose() => _subscriptions.End();

    private void Translate()
    {
        foreach (var pet in _world.Player.Pets.Pets.AllPetsList)
        {
            // The first language whose plain or premium name matches is taken; null means that no
            // language matches, so the name is left alone.
            var language = Language.All.FirstOrDefault(other => pet.Name == NameOf(pet, other) || pet.Name == PremiumNameOf(pet, other));
            if (language is null || language == Translator.CurrentLanguage)
                continue;

            // One of the two forms matched, so a name that isn't the plain one must be the premium
            // one.
            var isPremium = pet.Name != NameOf(pet, language);
            var name = isPremium ? PremiumNameOf(pet, Translator.CurrentLanguage) : NameOf(pet, Translator.CurrentLanguage);
            // Two languages can share a word, and then there is nothing to rename.
            if (name != pet.Name)
                pet.Rename(name, updateCount: false);
        }
    }

    private static string NameOf(PetModel pet, Language language) => Translator.GetTranslation(pet.SkinDescription.SkinName, language);

    private static string PremiumNameOf(PetModel pet, Language language) =>
        $"{NameOf(pet, language)} {Translator.GetTranslation("ui_murvel_premium_status", language)}";
}
