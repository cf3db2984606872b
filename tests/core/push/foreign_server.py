"""A WebSocket server that this project didn't write. It prints its port, and does what a message names.

With a folder as its argument it speaks TLS with the folder's certificate.pem and key.pem."""
import asyncio
import json
import ssl
import sys

from websockets.legacy.server import serve as listen


async def serve(socket):
    async for order in socket:
        if order == "handshake":
            headers = {name.lower(): socket.request_headers.get_all(name) for name in socket.request_headers}
            await socket.send(json.dumps({"path": socket.path, **headers}))
        elif order == "odd":
            await socket.send(b"binary")
            await socket.send("")
            await socket.send(["frag", "ménts ", "हिन्दी ", "🎰"])
            await (await socket.ping())
            await socket.send("ไ" * 2_000_000)
        elif order.startswith("close "):
            await socket.close(int(order[6:]), "as asked")
        else:
            await socket.send(order)


async def main():
    tls = None
    if len(sys.argv) > 1:
        tls = ssl.SSLContext(ssl.PROTOCOL_TLS_SERVER)
        tls.load_cert_chain(sys.argv[1] + "/certificate.pem", sys.argv[1] + "/key.pem")
    async with listen(serve, "127.0.0.1", 0, ssl=tls, max_size=None) as server:
        print(server.sockets[0].getsockname()[1], flush=True)
        await asyncio.Future()


asyncio.run(main())
