"""A STOMP broker behind SockJS. It prints its port, then every frame that it gets, on one line each.

A subscription is answered with a message; one to "/close/N" ends the connection with that status."""
import asyncio
import json

from websockets.legacy.server import serve as listen


async def serve(socket):
    async def send(frame):
        await socket.send("a" + json.dumps([frame + "\0"]))

    await socket.send("o")
    async for text in socket:
        (frame,) = json.loads(text)
        command, *lines = frame.rstrip("\n\0").split("\n")
        headers = dict(line.split(":", 1) for line in lines)
        if command == "CONNECT":
            print("CONNECT", socket.request_headers.get("Cookie"), flush=True)
            await send("CONNECTED\nversion:1.1\n\n")
        elif command:
            print(command, *headers.values(), flush=True)
        to = headers.get("destination", "")
        if to.startswith("/close/"):
            await socket.close(int(to[7:]))
        elif to:
            await send(f"MESSAGE\ndestination:{to}\n\nwithout a subscription")
            await send(f"MESSAGE\ndestination:{to.replace('*', 'any')}\nsubscription:{headers['id']}\n\nfor {to}\n")


async def main():
    async with listen(serve, "127.0.0.1", 0) as server:
        print(server.sockets[0].getsockname()[1], flush=True)
        await asyncio.Future()


asyncio.run(main())
