using Orvelund.Game;

namespace Orvelund.Pack;

/// <summary>
/// What a resource server hands out to games that have its address in their settings. Any web server that shows a folder will do.
/// The two XML files are made once; whoever runs the server then writes into them which version it wants and where its other servers are.
/// </summary>
static class ServerFolder
{
    const string versionBase = """
        <?xml version="1.0" encoding="utf-8"?>
        <!-- Games that are older than curserverversion are shown the way to the new one. The addresses are those of accounts and payments; without them nobody is asked. -->
        <clientversion>
          <curserverversion ver="1" />
          <newversiondownloadAndroid url="" />
          <newversiondownloadIos url="" />
          <issongshen ver="false" />
          <authurl url="" />
          <loginurl url="" />
          <orderurl url="" />
          <payurl url="" />
        </clientversion>
        """;
    const string platform = """
        <?xml version="1.0" encoding="utf-8"?>
        <!-- The servers that know the zones of a channel: svr="10.0.0.5:9000;10.0.0.6:9000" -->
        <iplist>
          <platform id="7" svr="" />
          <platform id="8" svr="" />
          <platform id="11" svr="" />
          <platform id="30" svr="" />
        </iplist>
        """;

    public static void Write(string output, string folder)
    {
        var data = Path.Combine(folder, PlatformBase.cServerFolder, ResourcePath.m_strDataDir);
        var files = VersionList.Files(output).ToList();
        foreach (var (file, name) in files)
        {
            var place = Path.Combine(data, name);
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            File.Copy(file, place, overwrite: true);
        }
        First("versionbase.xml", versionBase);
        First("platform.xml", platform);
        // last: it promises all the others
        File.Copy(VersionList.Place(output), Path.Combine(data, ResourcePath.strBaseResPath_TextData_Version), overwrite: true);

        void First(string name, string text) { if (!File.Exists(Path.Combine(data, name))) File.WriteAllText(Path.Combine(data, name), text); }
    }
}
