/*
 * Checks that requests made through app.Web are answered in app.Step and not inside the call that
 * asks. One test puts the server into the host's Answer delegate, where a thrown exception becomes
 * the answer's Error. The other runs a real listener and holds some replies back with an event, to
 * see that the rest still arrive while frames go on.
 */
using System.Text;
using Orvelund.Engine;
using Orvelund.Window;
using Xunit;

namespace Orvelund.Tests;

public class WebTests
{
    [Fact]
    public void A_server_is_whatever_a_test_answers()
    {
        using var app = new App(new Host { Answer = request => request.Address == "http://down" ? throw new IOException("nobody is there") : Encoding.UTF8.GetBytes($"{request.Address} {request.Form?[0].Value}") });
        var heard = new List<string>();
        IEnumerator<Wait> Ask()
        {
            var answer = app.Web.Post("http://gate", [new("p", "船长 & co")]);
            yield return answer;
            heard.Add(answer.Text);
        }
        // Asked before the routine starts, so its error comes first in heard, though one step
        // delivers both.
        app.Web.Get("http://down", answer => heard.Add(answer.Error));
        app.Routines.Start(Ask());
        Assert.Empty(heard);                               // never within the question
        app.Step();
        Assert.Equal(["nobody is there", "http://gate 船长 & co"], heard);
    }

    sealed class Online : Host
    {
        public override bool Patient => false;
        public override Task<byte[]> Ask(Request request) => Http.Ask(request);
    }

    [Fact]
    public void A_real_server_holds_up_no_frame_and_no_other_answer()
    {
        var (listener, address) = WebServer.Listen();
        using var server = listener;
        using var rest = new ManualResetEventSlim();
        var end = TestContext.Current.CancellationToken;
        _ = Task.Run(async () =>
        {
            while (true)
            {
                var one = await server.GetContextAsync();
                // A task for each request, because /slow blocks its thread until rest is set and
                // would otherwise keep the loop from taking the next one.
                _ = Task.Run(() =>
                {
                    var said = new StreamReader(one.Request.InputStream).ReadToEnd();
                    // The status has to be set before the first write, which sends the headers.
                    if (one.Request.RawUrl == "/none") one.Response.StatusCode = 404;
                    one.Response.OutputStream.Write(Encoding.UTF8.GetBytes("half" + said));
                    // Without the flush the four bytes of "half" could stay buffered and
                    // slow.Received might not reach 4 while the reply is held.
                    one.Response.OutputStream.Flush();
                    if (one.Request.RawUrl == "/slow") rest.Wait(end);
                    one.Response.OutputStream.Write("whole"u8);
                    one.Response.Close();
                }, end);
            }
        }, end);

        using var app = new App(new Online());
        Request slow = app.Web.Get(address + "slow"), none = app.Web.Get(address + "none"), post = app.Web.Post(address, [new("name", "a&b")]), wrong = app.Web.Get("NULL PATH"), hung = app.Web.Get(address + "slow");
        void Until(Func<bool> done) { for (int i = 0; !done(); i++) { Assert.True(i < 2000); app.Step(); Thread.Sleep(5); } }
        Until(() => none.Done && post.Done && wrong.Done && slow.Received == 4);
        Assert.False(slow.Done);
        Assert.Equal("halfname=a%26bwhole", post.Text);
        Assert.Contains("404", none.Error);
        Assert.NotEqual("", wrong.Error);
        hung.Cancel();
        // The server still holds this reply, so the cancelling alone has to end it.
        Until(() => hung.Done);
        Assert.NotEqual("", hung.Error);
        rest.Set();
        Until(() => slow.Done);
        Assert.Equal(("halfwhole", "", 9L), (slow.Text, slow.Error, slow.Received));
    }
}
