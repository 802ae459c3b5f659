namespace Orvelund.Game;

partial class UnpackTools
{
    /// <summary>A whole archive at once.</summary>
    /// <param name="progressFileHandle">hears the name of each file</param>
    public static bool UnPackByZip(string orgPath, string tarPath, Action<string>? progressFileHandle = null)
    {
        using var zip = new ZipStepExtractor(progressFileHandle);
        bool isSound = zip.BeginExtractZipSelf(orgPath, tarPath);
        for (uint left = zip.GetNumInZipFile(); isSound && left > 0; left--) isSound = zip.ExtractZipSelf();
        return isSound;
    }
}
