/*
 * Turns the bytes of the text package into a description and puts it into the game's scope, where
 * TryGetTranslation looks. Require asks the updater for the last of two steps, which rests on the
 * bytes' own step. GetStrings then checks the bytes and hands them to the package reader, whose
 * callback OnUnpacked finishes or resets the step.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>Puts the downloaded texts in force. The start doesn't wait for them.</summary>
public sealed class LocalizationStringsManager
{
    private readonly GameManager _manager;
    private readonly ExternalResource _localizationStringsExternalResource;
    private readonly AsyncValue<BinaryData> _getLocalizationStringsBytes;
    private readonly AsyncValue<LocalizationStringsDescription> _getLocalizationStrings;

    public LocalizationStringsManager(GameManager manager, ExternalResource strings)
    {
        (_manager, _localizationStringsExternalResource) = (manager, strings);
        _getLocalizationStringsBytes = strings.ResetResourceDataResolver();
        _getLocalizationStrings = new("get_localization_strings", GetStrings, null, _getLocalizationStringsBytes);
    }

    /// <summary>Finds a downloaded text.</summary>
    public static bool TryGetTranslation(string term, [NotNullWhen(true)] out string? translation, Language language) =>
        (translation = GameScope.Current.DownloadedStrings?.Find(term, language)) is not null;

    public void Require() => _manager.AsyncDataUpdater.Require(_getLocalizationStrings);

    private void GetStrings(AsyncValue<LocalizationStringsDescription> step)
    {
        if (_getLocalizationStringsBytes.Value is not { } package)
        {
            _manager.Stage.Log.Error("LocalizationStringsManager: failed to get localization_strings data");
            step.Finish(null);
            return;
        }

        // The translator has already read the carried package, so unpacking it again would gain
        // nothing. Finishing with null leaves DownloadedStrings untouched, and lookups go on to
        // the translator's own copy.
        if (_localizationStringsExternalResource.IsBuiltin && Translator.HasReadPackage)
        {
            _localizationStringsExternalResource.FreeSpaceWithoutReset();
            step.Finish(null);
            return;
        }

        PackageReader.UnpackReferencesAsync(
            _manager, package.Data, _localizationStringsExternalResource.Description.Id, tree => OnUnpacked(step, tree));
    }

    private void OnUnpacked(AsyncValue<LocalizationStringsDescription> step, RawNode? tree)
    {
        // Without a tree the step is reset together with its resource, not finished, and the
        // return keeps the freeing below from running.
        if (tree is null)
        {
            _localizationStringsExternalResource.ResetResourceDataResolver();
            step.Reset();
            return;
        }

        try
        {
            var strings = new LocalizationStringsDescription(tree);
            // Must be set before Refresh, because whoever redraws then looks the texts up through
            // the scope.
            _manager.Scope.DownloadedStrings = strings;
            step.Finish(strings);
            Translator.Refresh();
        }
        catch (Exception e)
        {
            _manager.Stage.Log.Exception(new ReferencesLoadException(e.Message, e));
            step.Finish(null);
        }

        // Reached after success and after a caught failure alike: the package's bytes have served
        // their purpose.
        _localizationStringsExternalResource.FreeSpaceWithoutReset();
    }
}
