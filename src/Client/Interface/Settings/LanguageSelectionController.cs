/*
 * Keeps a selected language code and shows its name on a button. A click opens the option dialog
 * with the provider's names, and the chosen position is turned back into a code through the
 * provider's parallel list. Init must run first, as the name and the index both need the provider.
 */
using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A button that names a language and lets the player choose another. It doesn't change the game's own.</summary>
public sealed class LanguageSelectionController : ControllerBase
{
    [Authored] private Text _currentLanguageLabel;
    [Authored] private Button _selectionButton;

    private GameManager _manager = null!;
    private ISelectionLanguageProvider _languageProvider = null!;

    /// <summary>The player chose another one.</summary>
    public event Action? OnChanged;

    [NotAuthored]
    public string SelectedLanguageCode { get; private set; } = "";

    /// <summary>A language that isn't offered is called by its code.</summary>
    public string SelectedLanguageName => _languageProvider.LanguageTerms.ElementAtOrDefault(SelectedIndex) ?? SelectedLanguageCode;

    /// <summary>
    /// Gives -1 for a code that isn't offered. ElementAtOrDefault then finds nothing, and the name
    /// falls back to the code.
    /// </summary>
    private int SelectedIndex => _languageProvider.Languages.IndexOf(SelectedLanguageCode);

    /// <summary>
    /// Without a provider, all of the game's languages are offered. The default is selected through
    /// SelectLanguage, so OnChanged isn't raised for it.
    /// </summary>
    public void Init(GameManager manager, ISelectionLanguageProvider? provider = null)
    {
        (_manager, _languageProvider) = (manager, provider ?? new DefaultSelectionLanguageProvider());
        SelectLanguage(_languageProvider.DefaultLanguageCode);
        Listen(_selectionButton, nameof(Button.Clicked), OnSelectLanguage);
    }

    public void Dispose() => EndListening();

    /// <summary>Raises no event.</summary>
    public void SelectLanguage(string code)
    {
        // Must be set before the label, because SelectedLanguageName is derived from it.
        SelectedLanguageCode = code;
        _currentLanguageLabel.SetLocalizedText(SelectedLanguageName);
    }

    public void SetInteractable(bool interactable) => _selectionButton.Interactable = interactable;

    private void OnSelectLanguage() =>
        _manager.DialogsManager.Get<OptionSelectDialogController>()
            ?.Show(_languageProvider.LanguageTerms, SelectedIndex, OnDropdownChanged);

    private void OnDropdownChanged(int option)
    {
        // Choosing the current language again changes nothing and raises no event.
        if (option == SelectedIndex)
            return;
        SelectLanguage(_languageProvider.Languages[option]);
        OnChanged?.Invoke();
    }
}
