/*
 * Runs an update against a local web server and photographs each station, from the choice of a
 * channel to a zone that refuses the login. The server's folder is filled and its answers are set
 * before the first tap, because the app reads them as it goes. The stations build on one another
 * and can't be reordered.
 */
using System.IO.Compression;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>An update, its questions, the choice of a zone.</summary>
[Collection("alone"), Trait("Category", "Window"), Trait("Category", "Pictures")]
public class UpdatePictures
{
    [Theory]
    [InlineData("update", 1280, 720, ELanguageType.Lan_English)]
    [InlineData("update_1024_chinese", 1024, 640, ELanguageType.Lan_Chinese)]
    public void From_another_channel_to_a_zone(string name, int width, int height, ELanguageType language)
    {
        using var harbour = new Harbour();
        var host = Stage.Window(width, height);
        host.Dev = true;
        using var app = harbour.Begin(host, language);
        // Waits 0.6 seconds for a screen to settle. Moments of progress are saved with app.Save
        // instead, as the bar would move on during the wait.
        void Save(string station) { app.Wait(0.6); app.Save($"{name}_{station}"); }

        var folder = $"{harbour.Web.Folder}/{PlatformBase.cServerFolder}/Data/";
        var list = File.ReadAllLines(folder + "Version.txt").ToList();
        // Writes a file and notes its line for the version list as name, mark and size. The size
        // is the length / 1024 + 40, so a file of one byte is listed with 40.
        void Offer(string file, byte[] content) { File.WriteAllBytes(folder + file, content); list.Add($"{file}#{VersionText.Mark(content)}#{content.Length / 1024 + 40}"); }
        for (int i = 0; i < 200; i++) Offer($"new_{i}.ab", [(byte)i]);
        var pack = new MemoryStream();
        // The archive must be disposed of before pack is read, since the zip's directory is
        // written only then; ToArray still works on the closed stream. Each entry is closed before
        // the next is created, as Create mode demands.
        using (var zip = new ZipArchive(pack, ZipArchiveMode.Create)) for (int i = 0; i < 800; i++) zip.CreateEntry($"new_{i}.txt").Open().Dispose();
        Offer("lamps.tk", pack.ToArray());
        File.WriteAllLines(folder + "Version.txt", list);
        int asked = 0;
        // The first request for this file gets no answer, which brings up the failure message. The
        // second gets the byte 120, the content its mark was made from, so the retry succeeds.
        harbour.Web.Answers["new_120.ab"] = _ => ++asked == 1 ? null : [120];
        // Slows the answers, so that the bar can be caught part of the way.
        harbour.Web.Delay = 5;

        Save("1_channels");
        app.Tap("EvtChannel1");
        var login = app.Keep.Find<UIGameLoginCtrl>()!;
        app.Until(() => login.SliderLoading.Value > 0.3f);
        app.Save(name + "_2_files");
        app.Until(() => login.ObjMessageBoxParent.Active);
        Save("3_failed");
        app.Tap("EvtConfirm");
        // Waits for the tip to name the pack as well, because the bar's value alone could still
        // belong to the downloads.
        app.Until(() => login.LabelLoadingTip.Words.Contains("lamps") && login.SliderLoading.Value > 0.4f);
        app.Save(name + "_4_unpacking");
        app.UntilLogin(app.Keep.Find<UIGameLoginCtrl>());

        // These two questions don't arise in this update, so they are opened by hand.
        UIGameLoginSystem.Instance.OpenMessage(eLoadingYuYanBao.eDownBigPack, null, _ => { }, "48 MB");
        Save("5_size");
        app.Tap("EvtCancel");
        UIGameLoginSystem.Instance.OpenMessage(eLoadingYuYanBao.eNewVersion, null);
        Save("6_version");
        app.Tap("EvtConfirmMid");

        SDKManager.Instance.GetCurUseSDK().AskForZones("ada");
        app.Until(() => app.Keep.Find<UIGameLoginNodeBarCtrl>(inactive: true) != null);
        Save("7_zone");
        app.Tap("EvtOpenNodeList");
        Save("8_zones");
        app.Tap(app.Keep.Find<UIGameLoginCtrl>()!.GridAllNode.Node.Children[1].Get<UIGameLoginNodeBarCtrl>()!.EvtNodeBtn);
        // The refusal has to be in place before the button is tapped, since the tap sends the
        // login.
        harbour.Web.Says("login", """{"errorNum":2,"errorText":"Full until tonight."}""");
        app.Tap("EvtEnterNode");
        app.Until(() => app.Keep.Find<UIMessageBoxCtrl>() != null);
        Save("9_refused");
    }
}
