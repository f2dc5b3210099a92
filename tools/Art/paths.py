"""Where the scripts write, and how they learn what a drawing covers."""
import functools, os, subprocess

HERE = os.path.dirname(os.path.abspath(__file__))
CONTENT = os.path.normpath(HERE + "/../../content")
ART = CONTENT + "/art"
DATA = HERE + "/data"


@functools.cache
def measurer():
    """The command that prints "file x y width height" of what each given SVG file paints; built on first use."""
    out = os.path.normpath(HERE + "/../../artifacts/measure")
    subprocess.run(["dotnet", "build", HERE + "/Measure", "-v", "q", "-o", out], check=True, stdout=subprocess.DEVNULL)
    return ["dotnet", out + "/Lantern.Measure.dll"]
