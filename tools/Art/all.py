"""Runs every script here that writes something. It takes some minutes."""
import pathlib, subprocess, sys

here = pathlib.Path(__file__)
for script in sorted(here.parent.glob("*.py")):
    if script != here and "__main__" in script.read_text("utf-8"): subprocess.run([sys.executable, script], check=True)
