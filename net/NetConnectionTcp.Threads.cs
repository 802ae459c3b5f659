/*
 * Moves bytes between the socket and the main thread's two queues. The sender takes packets from
 * m_MsgBytesSendList, and the receiver cuts what arrives into messages for m_msgQueue, from which
 * Update serves the game. _HangUp sets the terminate flags, shuts the socket and then joins both
 * threads, so every loop here has to look at its flag.
 */
using System.Net.Sockets;

namespace Orvelund.Net;

// The two threads that serve a line.
public sealed partial class NetConnectionTcp
{
    sealed class SenderThread(NetConnectionTcp line, Socket socket) : NetThread("sender")
    {
        protected override void Main()
        {
            try { while (!IsTerminateFlagSet()) if (_Next() is { } packet) { socket.Send(packet); line.m_isSpoken = true; } }
            catch (SocketException e) { if (!IsTerminateFlagSet()) line.game.Info(e.Message); }
            _Shut(socket);                                 // the receiver still reads what has arrived, and then ends the line
        }

        byte[]? _Next()
        {
            var list = line.m_MsgBytesSendList;
            // Waiting releases the lock, so SendMsg can enqueue and pulse. After 15 ms without a
            // pulse this gives null, which sends Main back to its flag.
            lock (list) return list.Count > 0 || Monitor.Wait(list, 15) && list.Count > 0 ? list.Dequeue() : null;
        }
    }

    sealed class ReceiverThread(NetConnectionTcp line, Socket socket) : NetThread("receiver")
    {
        protected override void Main()
        {
            try
            {
                var bytes = new byte[RECV_BUF_SIZE];
                long heard = Environment.TickCount64;
                while (!IsTerminateFlagSet())
                {
                    if (!socket.Poll(50_000, SelectMode.SelectRead))
                    {
                        bool isOwed = line.client.IsHasPart() || line.m_isSpoken && !line.m_isHeard;
                        // An idle line restarts the clock every 50 ms poll, so silence counts only
                        // while a packet is incomplete or the first answer is due.
                        if (!isOwed) heard = Environment.TickCount64;
                        else if (Environment.TickCount64 - heard > line.Patience) throw new TimeoutException("The server has fallen silent.");
                        continue;
                    }
                    int n = socket.Receive(bytes);
                    // Zero bytes after a successful poll mean the other side has closed its
                    // direction.
                    if (n == 0) break;
                    _Split(bytes.AsSpan(0, n));
                    heard = Environment.TickCount64;
                }
            }
            catch (Exception e) { if (!IsTerminateFlagSet()) line.game.Except(e, "接收线程异常！"); }
            line.ServerDisconnect();
        }

        void _Split(ReadOnlySpan<byte> bytes)
        {
            line.client.OnRecvData(bytes);
            while (line.client.DealDataFromNetStream())
            {
                // While the queue holds more than 4,194,304 bytes this thread sleeps and leaves
                // the socket unread, which slows the server down. The weight is checked before the
                // push, so one message may overshoot the limit.
                while (!IsTerminateFlagSet() && line.client.GetMsgPackFromNetStream() is { } message)
                {
                    while (line.m_msgQueue.GetWeight() > cMaxWaiting && !IsTerminateFlagSet()) Thread.Sleep(5);
                    line.m_msgQueue.Push(message, message.Length);
                    line.m_isHeard = true;
                }
                line.client.OnDealedDataFromNetStream();
            }
        }
    }
}
