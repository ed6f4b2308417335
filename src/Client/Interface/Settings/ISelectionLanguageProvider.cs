namespace Murvel.Client.Interface;

/// <summary>The languages that a <see cref="LanguageSelectionController"/> offers.</summary>
public interface ISelectionLanguageProvider
{
    string DefaultLanguageCode { get; }

    /// <summary>Their codes.</summary>
    List<string> Languages { get; }

    /// <summary>Their names, ready to be shown, in the same order.</summary>
    List<string> LanguageTerms { get; }
}
